/*
 * Shows one button per material of a category and keeps its tool active between Show and Hide.
 * Construct must come first, as it sets the editor and starts creating the buttons in the
 * background. A click highlights the button, lets the subclass apply it and then raises
 * ItemSelected. Subclasses supply the tool, the category and the way a material is applied.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A row of samples that drives one tool, which is on while the row is shown.</summary>
public abstract class UIMapEditorMaterialPanel : UIPanel
{
    [Authored] internal Transform _buttonsParent = null!;

    /// <summary>
    /// Grows one button at a time, in the order of the entities, and may still be empty when the
    /// panel is shown.
    /// </summary>
    private readonly List<UIMapEditorMaterialButton> _paintButtons = [];

    /// <summary>Raised with the name of the material that was clicked.</summary>
    public event Action<string>? ItemSelected;

    protected MapEditorController Editor { get; private set; } = null!;

    protected abstract SandboxTool Tool { get; }

    protected abstract ResourceTag Category { get; }

    public void Construct(MapEditorController controller, UIFactory uiFactory, StaticDataService staticDataService)
    {
        Editor = controller;
        CreateMaterialButtons(uiFactory, staticDataService.GetEntitiesByTag(Category)).Unawaited();
    }

    public override void Show()
    {
        Tool.Activate();
        base.Show();
        // With no button yet, nothing is started here; CreateMaterialButtons does it when the
        // first one arrives.
        if (_paintButtons is [var first, ..])
            StartWith(first);
    }

    public override void Hide()
    {
        Tool.Deactivate();
        base.Hide();
    }

    /// <summary>Hands the sample's material to the tool.</summary>
    protected abstract void Apply(UIMapEditorMaterialButton button);

    /// <summary>Called with the first sample at every showing.</summary>
    protected virtual void StartWith(UIMapEditorMaterialButton first) => HighlightOnly(first);

    private async Task CreateMaterialButtons(UIFactory uiFactory, IEnumerable<ResourceEntity> descriptors)
    {
        // The basic material marks an unpainted primitive, so it is not offered as a paint.
        foreach (ResourceEntity descriptor in descriptors.Where(descriptor => descriptor.Name != EntityFactory.BasicMaterialName))
        {
            // The type test selects the overload for skies; anything else must be a
            // MaterialEntity, or the cast throws.
            UIMapEditorMaterialButton button = await (descriptor is SkyboxMaterialEntity sky
                ? uiFactory.CreateMapEditorMaterialButton(sky, _buttonsParent)
                : uiFactory.CreateMapEditorMaterialButton((MaterialEntity)descriptor, _buttonsParent));
            button.ButtonClicked += _ => Choose(button);
            _paintButtons.Add(button);
            // Makes up for a Show that came before any button existed. A count of one means that
            // this button is the first, so later ones do not start again.
            if (IsShowed && _paintButtons.Count == 1)
                StartWith(button);
        }
    }

    private void Choose(UIMapEditorMaterialButton button)
    {
        HighlightOnly(button);
        Apply(button);
        ItemSelected?.Invoke(button.Material.AssetName);
    }

    private void HighlightOnly(UIMapEditorMaterialButton chosen) =>
        _paintButtons.ForEach(button => button.SetHighlighted(button == chosen));
}
