/// <summary>The controls of a creature whose mind the player has taken. It has one view only, and cannot jump as a titan.</summary>
public sealed class UIPlayerSkibidiControllerView : UIControllerView<ISkibidi>
{
    [Authored] internal UIButton _jump = null!;

    protected override void WhenApplied() => _jump.SetActive(Controlled.Interactable.GetInteractive<ITitanable>() is not { isTitan: true });
}
