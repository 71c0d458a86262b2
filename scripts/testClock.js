// Tests start on the morning of a working day, wherever and whenever they run, unless CLOCK_START is set.
process.env.CLOCK_START ||= '2027-03-10T10:30';
process.env.TZ = 'Asia/Shanghai';
