namespace CodeBase.Infrastructure.Services;

/// <summary>The kind of an analytics event. The events tray tints its lines by it.</summary>
public enum AnalyticsEventType { Other, UI, Authorization, Buy, Reward, Gameplay, Download, Upload }
