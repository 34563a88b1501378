/*
 * Carries a material and its entity ID for the panel that applies them, and shows the icon, which
 * may be null, with the material's asset name as its caption.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>A sample of one paint or floor.</summary>
public class UIMapEditorMaterialButton : UIHighlightedButton
{
    [Authored] internal Image _standardIcon = null!;
    [Authored] internal Label _caption = null!;

    public Material Material { get; set; } = null!;

    public string MaterialEntityID { get; set; } = "";

    public void Init(string materialEntityID, Material material, Sprite? icon)
    {
        (MaterialEntityID, Material) = (materialEntityID, material);
        (_standardIcon.Sprite, _caption.Text) = (icon, material.AssetName);
    }
}
