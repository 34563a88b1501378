/// <summary>A mind that another can take over.</summary>
public interface IMindController
{
    event Action<IMindController?>? MindControllerSet;

    bool CanControllMind { get; set; }

    IMindController? OtherMindController { get; }

    /// <summary>It is a player's own, or one that a player has borrowed.</summary>
    bool IsOccupied => CanControllMind || OtherMindController is not null;

    void SetMindController(IMindController mindController);

    void RemoveMindController();
}
