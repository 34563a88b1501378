using Game.InteractiveSystem;

/// <summary>Lets a player take an entity over, and remembers from whom they came.</summary>
public sealed class MindController : Capability, IMindController
{
    public event Action<IMindController?>? MindControllerSet { add { } remove { } }

    public override string Name => "MIND CONTROLLER";

    public bool CanControllMind { get; set; }

    public IMindController? OtherMindController { get; private set; }

    public void SetMindController(IMindController mindController) => OtherMindController = mindController;

    public void RemoveMindController() => OtherMindController = null;
}
