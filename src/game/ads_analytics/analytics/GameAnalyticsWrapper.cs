/// <summary>Marks the place of the game analytics service in a scene. It has no behaviour: the publisher's SDK does the work.</summary>
public sealed class GameAnalyticsWrapper : Component;
