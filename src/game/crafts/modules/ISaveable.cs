namespace CodeBase.Gameplay.Crafts;

/// <summary>A module that keeps plain values of its own in a craft file.</summary>
public interface ISaveable
{
    List<object?> GetSaveData();

    void Restore(IReadOnlyList<object?> data);
}
