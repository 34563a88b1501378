/*
 * Follows the player's bound interactable and turns its events into a choice of crosshair. While
 * the panel is enabled, Bind listens to a character's stance and aim, or else to a skibidi's
 * combat mode, and Unbind undoes this before each new binding and on disabling. Construct has to
 * run before the panel is enabled, since the player's events are subscribed to only then.
 */
using Game.InteractiveSystem;

/// <summary>Shows the crosshair that suits the stance of the bound person or creature, and none while they take aim.</summary>
public sealed class UIPlayerCrosshairPanel : UIPanel
{
    [Authored] internal List<CrosshairView> _crosshairViews = [];

    private IPlayer? _player;
    private ICharacter? _bindedCharacter;
    private ISkibidi? _bindedSkibidi;

    /// <summary>In a scene without a player it shows only what it is told to.</summary>
    public void Construct(IPlayer? player = null) => _player = player;

    /// <summary>
    /// Hides every view first, so crosshairs of two types never show together. A type without a
    /// view leaves the screen empty.
    /// </summary>
    public void ActivateCrosshair(CrosshairType type)
    {
        DeactivateCrosshair();
        foreach (CrosshairView view in _crosshairViews.Where(view => view.CrosshairType == type))
            view.Show();
    }

    public void DeactivateCrosshair() => _crosshairViews.ForEach(view => view.Hide());

    protected override void WhenEnabled()
    {
        _player?.PlayerCamera.ObserveSetupChanged += ObserveSetupChanged;
        _player?.BindedInteractableChanged += Bind;
        // The event tells only of later changes, so whatever is bound already is taken up here.
        Bind(_player?.BindedInteractable);
    }

    protected override void WhenDisabled()
    {
        Unbind();
        _player?.PlayerCamera.ObserveSetupChanged -= ObserveSetupChanged;
        _player?.BindedInteractableChanged -= Bind;
    }

    private void Bind(IInteractable? interactable)
    {
        Unbind();
        _bindedCharacter = interactable?.GetInteractive<ICharacter>();
        // The character comes first, so at most one of the two fields is set.
        _bindedSkibidi = _bindedCharacter is null ? interactable?.GetInteractive<ISkibidi>() : null;
        _bindedCharacter?.StandModeChanged += ApplyCrosshairByStandMode;
        _bindedCharacter?.Aimed += Aimed;
        _bindedSkibidi?.CombatModeChanged += SkibidiCombatModeChanged;
    }

    /// <summary>
    /// The handlers must come off before the fields are cleared, as these hold the only references
    /// to what was subscribed to.
    /// </summary>
    private void Unbind()
    {
        _bindedCharacter?.StandModeChanged -= ApplyCrosshairByStandMode;
        _bindedCharacter?.Aimed -= Aimed;
        _bindedSkibidi?.CombatModeChanged -= SkibidiCombatModeChanged;
        (_bindedCharacter, _bindedSkibidi) = (null, null);
        DeactivateCrosshair();
    }

    private void Aimed(IAimer aimer, IAimable? aimable, bool isAim) => ApplyByAim(isAim);

    /// <summary>
    /// Without a bound character this changes nothing, so the dot of a fighting skibidi stays.
    /// </summary>
    private void ObserveSetupChanged(ObserveSetup setup) => ApplyByAim(_bindedCharacter is { IsAiming: true });

    private void SkibidiCombatModeChanged(bool combat)
    {
        if (combat)
            ActivateCrosshair(CrosshairType.Dot);
        else
            DeactivateCrosshair();
    }

    private void ApplyByAim(bool isAim)
    {
        if (isAim)
            DeactivateCrosshair();
        else if (_bindedCharacter is { } character)
            ApplyCrosshairByStandMode(character.CurentCharacterStandMode);
    }

    /// <summary>
    /// Concentrated gives the dot and FullRelax nothing. Other stances take the type from what the
    /// character can aim at the time, and without that the crosshair stays as it was.
    /// </summary>
    private void ApplyCrosshairByStandMode(CharacterStandMode mode)
    {
        if (mode == CharacterStandMode.Concentrated)
            ActivateCrosshair(CrosshairType.Dot);
        else if (mode == CharacterStandMode.FullRelax)
            DeactivateCrosshair();
        else if (_bindedCharacter?.CurentAimable is { } aimable)
            ActivateCrosshair(aimable.AimableParameters.CrosshairType);
    }
}
