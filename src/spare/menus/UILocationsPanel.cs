namespace CodeBase.UI.Windows;

using Tarnwick.Engine.Audio;

/// <summary>A grid of the location cards that its holder gives it, in which the pressed one is highlighted. It is on no template.</summary>
public sealed class UILocationsPanel : UIPanel
{
    [Authored] internal AdaptiveGridCellSize _adaptiveGridCellSize = null!;
    [Authored] internal SoundSource _selectedLocationChangedSource = null!;

    private readonly List<UILocationButton> _cards = [];

    /// <summary>The panel destroys the card when it is hidden.</summary>
    public void Add(UILocationButton card)
    {
        _cards.Add(card);
        card.ButtonClicked += ButtonClickedReact;
    }

    public override void Show()
    {
        if (IsShowed)
            return;

        _adaptiveGridCellSize.UpdateCellSize();
        base.Show();
    }

    public override void Hide()
    {
        LocationCards.Destroy(_cards);
        base.Hide();
    }

    protected override void WhenDestroyed() => Hide();

    private void ButtonClickedReact(UIButton button)
    {
        _cards.ForEach(card => card.SetHighlighted(card == button));
        _selectedLocationChangedSource.Play();
    }
}
