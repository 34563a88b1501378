/// <summary>Marks the place of the social network's analytics in a scene. It has no behaviour: the publisher's SDK does the work.</summary>
public sealed class FacebookAnalyticsWrapper : Component;
