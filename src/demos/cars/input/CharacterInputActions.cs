namespace Kestrow;

/// <summary>The controls of the driver on foot.</summary>
public sealed partial class CharacterInputActions : KitActions
{
    public CharacterInputActions() => LookUpMaps();
}
