namespace CodeBase.UI;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>Keeps a preview on the card of a grid that the mouse was last over, or else on the first card in sight.</summary>
public sealed class HoveredCardPreview : Component
{
    [Authored] internal UIEntitiesGrid _grid = null!;
    [Authored] internal UIEntitiesPreviewPanel _preview = null!;

    private UIHighlightedButton? _card;

    protected override void EachFrame()
    {
        for (int i = 0; i < _grid.ResourceButtons.Count; i++)
        {
            (UIHighlightedButton card, IResource resource) = _grid.ResourceButtons[i];
            if (card != _card && card.IsRunning && (card.Button.IsHovered || _card is not { IsRunning: true }))
                Preview(card, resource).Unawaited();
        }
    }

    private async Task Preview(UIHighlightedButton card, IResource resource)
    {
        _card = card;
        Sprite? icon = await resource.LoadIcon();
        if (this.IsAlive() && _card == card)
            _preview.InjectEntity(resource.Name, resource.Description, icon);
    }
}
