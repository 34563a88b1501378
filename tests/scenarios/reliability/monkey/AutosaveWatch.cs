/*
 * Notes an autosave's write time and ids when a visit begins, and checks after later updates that
 * the file is untouched, gone, or has its ids in one of the visit's saves. A restored save ends
 * the watch.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Services;

/// <summary>No visit may destroy an autosave that it found, unless it restored a save.</summary>
internal sealed class AutosaveWatch(Generation generation) : Component
{
    private Visit? _visit;
    private (FileInfo File, DateTime Written, string[] Ids)? _found;

    protected override void AfterUpdates()
    {
        // Asked of the disk anew, as a FileInfo keeps the time that it first read. A missing file
        // gives a different time as well, so a deletion also comes here.
        if (_found is var (file, written, ids) && File.GetLastWriteTimeUtc(file.FullName) != written)
        {
            // Only the player deletes the file.
            _found = null;
            Assert.True(!File.Exists(file.FullName) || _visit!.Saves.Exists(save => IdsIn(save).SequenceEqual(ids)),
                $"An autosave of {ids.Length} things, which was never restored, has been written over.");
        }

        // Without a visit, the watch on the last one goes on.
        if (generation.Visit is { } visit && visit != _visit)
        {
            _visit = visit;
            _found = visit.Autosave is { } autosave && IdsIn(autosave) is { Length: > 0 } held
                ? (autosave.SaveFile, autosave.SaveFile.LastWriteTimeUtc, held)
                : null;
        }

        if (_found is not null && generation.Visit == _visit && generation.HasRestoredASave)
            _found = null;
    }

    private static string[] IdsIn(LocationSaveFile save) => save.TryGetLocationSaveData() is { } record ? [.. Visit.IdsIn(record)] : [];
}
