/// <summary>One entry of the older workshop's list.</summary>
public sealed record WorkshopMapSavePreview(string SaveName, bool Reward);
