/*
 * Pairs each card with an entity and lets the builder hold the choice, which the highlights only
 * mirror. Construct must run before the component is enabled, because MarkChosen reads the
 * builder.
 */
using Game.Older;

/// <summary>The catalogue of the builder's page. A click on a card hands its entity to the builder.</summary>
public sealed class UIBuilderChoicesPanel : UIEntitiesPanel
{
    [Authored] internal Dictionary<UIHighlightedButton, ResourceEntity> _choices = [];

    private BuilderTool _builder = null!;

    public void Construct(Sandbox sandbox) => _builder = sandbox.GetSandboxToolByType<BuilderTool>()!;

    protected override void WhenEnabled()
    {
        foreach (UIHighlightedButton card in _choices.Keys)
            card.ButtonClicked += Choose;
        // Nothing here listens for changes of the builder's resource, so the highlights are worked
        // out anew at each enabling.
        MarkChosen();
    }

    protected override void WhenDisabled()
    {
        foreach (UIHighlightedButton card in _choices.Keys)
            card.ButtonClicked -= Choose;
    }

    private void Choose(UIButton card)
    {
        _builder.SetSpawningResource(_choices[(UIHighlightedButton)card]);
        MarkChosen();
    }

    private void MarkChosen()
    {
        foreach ((UIHighlightedButton card, ResourceEntity entity) in _choices)
            card.SetHighlighted(entity == _builder.SpawningResource);
    }
}
