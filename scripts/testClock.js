// By default, all tests start at the same time: in the morning of a working day in Beijing.
process.env.CLOCK_START ||= '2027-03-10T10:30';
process.env.TZ = 'Asia/Shanghai';
