/// <summary>The controls of a borrowed mind that is neither a person's nor a creature's: it may walk and jump, and is given back.</summary>
public sealed class UIPlayerBorrowedControllerView : UIControllerView<IMindController>
{
    [Authored] internal SceneObject _jumpButton = null!;
    [Authored] internal SceneObject _moveHelp = null!;

    protected override void WhenApplied()
    {
        _jumpButton.SetActive(Player.BindedInteractable!.HasInteractive<IJumpable>());
        _moveHelp.SetActive(Player.BindedInteractable.HasInteractive<IMoveable>());
    }
}
