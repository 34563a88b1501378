/// <summary>A spawn parameter that is on or off.</summary>
public abstract class SpawnSwitchSubPanel : UISpawnParameterSubPanel
{
    [Authored] internal UIHighlightedButton _switch = null!;

    protected override IEnumerable<UIButton> Buttons => [_switch];

    protected abstract bool IsOn { get; set; }

    /// <summary>
    /// Flips the stored parameter, not the button's look; the highlight is redrawn from IsOn
    /// afterwards.
    /// </summary>
    protected override void Edit(UIHighlightedButton clicked) => IsOn = !IsOn;

    protected override void ApplyCurentStatus() => _switch.SetHighlighted(IsOn);
}
