/// <summary>Marks the place of the attribution service in a scene. It has no behaviour: the publisher's SDK does the work.</summary>
public sealed class AppsflyerAnalyticsWrapper : Component;
