/// <summary>A mind that another can take over.</summary>
public interface IMindController
{
    event Action<IMindController?>? MindControllerSet;

    bool CanControllMind { get; set; }

    IMindController? OtherMindController { get; }

    void SetMindController(IMindController mindController);

    void RemoveMindController();
}
