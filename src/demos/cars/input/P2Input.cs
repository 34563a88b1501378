namespace Kestrow;

/// <summary>The car controls of the second player of a split screen.</summary>
public sealed partial class P2Input : KitActions
{
    public P2Input() => LookUpMaps();
}
