/*
 * Copies a live stickman's id and name into a new save entry, stamped with the latest version.
 */
using Core.Systems.InteractableSystem;

public static class StickmanExtensions
{
    public static StickmanSaveEntry ToStickmanSaveEntry(this Humanoid stickman) =>
        new()
        {
            Version = StickmanSave.LastVersion,
            Id = stickman.StickmanId.ToString(StickmanSave.GuidFormat),
            Name = stickman.StickmanName,
        };
}
