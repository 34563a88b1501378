/// <summary>The controls of a tower crane: one button to take a load, which lights up when there is one, and one to drop it.</summary>
public sealed class UIPlayerTowerCraneControllerView : UIControllerView<ITowerCrane>
{
    [Authored] internal UIHighlightedButton _grabButton = null!;
    [Authored] internal UIHighlightedButton _dropButton = null!;

    protected override void WhenApplied()
    {
        ITowerCrane crane = Controlled;
        crane.HasGrabbedObject += HasGrabbedObject;
        crane.HasObjectForGrab += HasObjectForGrab;
        UndoWhenDisposed(() =>
        {
            crane.HasGrabbedObject -= HasGrabbedObject;
            crane.HasObjectForGrab -= HasObjectForGrab;
        });

        OnClick(_grabButton, crane.Grab);
        OnClick(_dropButton, crane.Ungrab);
        HasGrabbedObject(crane.Hook.HasGrabbedObject);
        HasObjectForGrab(crane.Hook.HasObjectToGrab);
    }

    private void HasGrabbedObject(bool state)
    {
        _grabButton.SetActive(!state);
        _dropButton.SetActive(state);
    }

    private void HasObjectForGrab(bool state) => _grabButton.SetHighlighted(state);
}
