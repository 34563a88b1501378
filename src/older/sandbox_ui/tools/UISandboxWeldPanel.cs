using CodeBase.Gameplay.Crafts;
using CodeBase.UI.Crafts;
using Sandbox = Game.Older.Sandbox;

/// <summary>The page that ties crafts together. An older location has no craft builder, so its sandbox carries the connect tool.</summary>
public sealed class UISandboxWeldPanel : UISandboxPanel
{
    [Authored] internal WeldButtons _buttons = new();

    private Sandbox _sandbox = null!;
    private VehicleBuildingConnectTool _welder = null!;

    public void Construct(Sandbox sandbox) => (_sandbox, _welder) = (sandbox, sandbox.GetInChildren<VehicleBuildingConnectTool>()!);

    public override void Show()
    {
        if (IsShowed)
            return;

        _sandbox.DeactivateTools();
        _welder.Activate();
        _buttons.Attach(_welder);
        base.Show();
    }

    public override void Hide()
    {
        _buttons.Detach();
        _welder.Deactivate();
        base.Hide();
    }
}
