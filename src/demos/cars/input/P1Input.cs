namespace Kestrow;

/// <summary>The car controls of the first, or only, player.</summary>
public sealed partial class P1Input : KitActions
{
    public P1Input() => LookUpMaps();
}
