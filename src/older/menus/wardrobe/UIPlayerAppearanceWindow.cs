using Tarnwick.Engine.UI;

/// <summary>Shows the bodies that the player can have. Choosing one is left to the wardrobe.</summary>
public sealed class UIPlayerAppearanceWindow : UIServiceWindow
{
    [Authored] internal Label _selectedCategoryName = null!;
    [Authored] internal UIPanel _BodyCharacterSkinPanel = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        _selectedCategoryName.Text = "BODY";
        _BodyCharacterSkinPanel.Show();
    }
}
