namespace _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

/// <summary>The last chance to change what is uploaded. The texts are as the player typed them.</summary>
public sealed class ModDataModifierEventArgs : EventArgs
{
    public required ModData Data { get; init; }

    public required string Name { get; init; }

    public required string Description { get; init; }
}
