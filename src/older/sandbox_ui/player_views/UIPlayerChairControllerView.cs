/// <summary>The controls of a craft's seat: a switch for each kind of module that the craft has.</summary>
public sealed class UIPlayerChairControllerView : UIControllerView<IChair>
{
    [Authored] internal UIHighlightedButton _hoversButton = null!;
    [Authored] internal UIHighlightedButton _turbinesButton = null!;
    [Authored] internal UIHighlightedButton _sawsButton = null!;
    [Authored] internal UIHighlightedButton _propellersButton = null!;
    [Authored] internal UIHighlightedButton _ropesButton = null!;
    [Authored] internal UIHighlightedButton _turnChainsButton = null!;
    [Authored] internal UIHighlightedButton _bendChainsButton = null!;
    [Authored] internal UIHighlightedButton _expandChainsButton = null!;
    [Authored] internal SceneObject _modulesRoot = null!;
    [Authored] internal SceneObject _driveOutButton = null!;

    protected override void WhenApplied()
    {
        // Without a way back there is nothing to drive out to, so the button is hidden.
        _driveOutButton.SetActive(Player.WayBack is not null);
        // Has to come before the offers, each of which may turn the block on again. A craft with
        // saws only gets it back from the third call; a craft with no modules leaves it hidden.
        _modulesRoot.SetActive(false);
        Offer(_hoversButton, Controlled.HasHovers, Controlled.ToggleHovers);
        Offer(_turbinesButton, Controlled.HasTurbines, Controlled.ToggleTurbines);
        Offer(_sawsButton, Controlled.HasSaws, Controlled.ToggleSaws);
        Offer(_propellersButton, Controlled.HasPropellers, Controlled.TogglePropellers);
        Offer(_ropesButton, Controlled.HasRopes, Controlled.ToggleRopes);
        Offer(_turnChainsButton, Controlled.HasTurnChains, Controlled.ToggleTurnChain);
        Offer(_bendChainsButton, Controlled.HasBendChains, Controlled.ToggleBendChain);
        Offer(_expandChainsButton, Controlled.HasExpandChains, Controlled.ToggleExpandChain);
    }

    /// <summary>
    /// The click is subscribed even for a hidden button, and the base ends it on Dispose. Presence
    /// is read once, when the view is applied, so a later change of modules does not alter the
    /// buttons until it is applied again.
    /// </summary>
    private void Offer(UIButton button, bool isPresent, Action toggle)
    {
        button.SetActive(isPresent);
        OnClick(button, toggle);
        // Only ever turns the block on. Passing isPresent straight through would let the last kind
        // decide for all: hovers present but no expanding chains would hide it.
        if (isPresent)
            _modulesRoot.SetActive(true);
    }
}
