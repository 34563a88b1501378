namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.Entities._Base;

/// <summary>The HUD of a vehicle that can be turned back over: its button lights up when that is called for.</summary>
public abstract class UIRightableVehicleWindow : UIControllerWindow
{
    [Authored] internal UIHighlightedButton _turnOverButton = null!;

    protected abstract RightableVehicle Vehicle { get; }

    public override Task Open(params object?[] parameters)
    {
        UpdateTurnOverButtonState();
        Vehicle.OnUpsideDown += UpdateTurnOverButtonState;
        Vehicle.OnUpsideDownExit += UpdateTurnOverButtonState;
        return base.Open(parameters);
    }

    public override void Close()
    {
        Vehicle.OnUpsideDown -= UpdateTurnOverButtonState;
        Vehicle.OnUpsideDownExit -= UpdateTurnOverButtonState;
        base.Close();
    }

    public void UpdateTurnOverButtonState() => _turnOverButton.SetHighlighted(Vehicle.IsUpsideDown);
}
