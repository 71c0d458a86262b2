import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

export interface FeedbackSubmission {
  category: string;
  /** URLs of the uploaded images. */
  images: string[] | null;
  context: string;
  /** Mobile number for a reply. */
  contactInfo: string;
  name: string;
}

export const getCatetory = () => httpClient.get<string[]>(url`/api/feedback/category`).list();

export const submitFeedback = (info: FeedbackSubmission) =>
  httpClient.post(url`/api/feedback`).send(info).succeeded();
