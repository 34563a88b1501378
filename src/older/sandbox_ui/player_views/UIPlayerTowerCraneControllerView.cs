using CodeBase.Infrastructure.Services;

/// <summary>A tower crane's three levers, a button to take a load, which lights up when there is one, and one to drop it.</summary>
public sealed class UIPlayerTowerCraneControllerView : UIControllerView<ITowerCrane>
{
    [Authored] internal UIHighlightedButton _grabButton = null!;
    [Authored] internal UIHighlightedButton _dropButton = null!;

    private InputService _inputService = null!;

    public void Construct(InputService inputService) => _inputService = inputService;

    protected override void EachFrame()
    {
        if (!Initialized)
            return;

        // The crane's own actions have no axes. A helicopter's are the same three: along, around, and up and down.
        InputData.HelicopterActions levers = _inputService.InputData.Helicopter;
        SetLevers(Controlled, levers.Move.Vector, (levers.Lower.IsHeld ? 1f : 0f) - (levers.Lift.IsHeld ? 1f : 0f));
    }

    protected override void WhenApplied()
    {
        ITowerCrane crane = Controlled;
        crane.HasGrabbedObject += HasGrabbedObject;
        crane.HasObjectForGrab += HasObjectForGrab;
        UndoWhenDisposed(() =>
        {
            crane.HasGrabbedObject -= HasGrabbedObject;
            crane.HasObjectForGrab -= HasObjectForGrab;
            SetLevers(crane, Vector2.Zero, rope: 0f);
        });

        OnClick(_grabButton, crane.Grab);
        OnClick(_dropButton, crane.Ungrab);
        HasGrabbedObject(crane.Hook.HasGrabbedObject);
        HasObjectForGrab(crane.Hook.HasObjectToGrab);
    }

    private static void SetLevers(ITowerCrane crane, Vector2 stick, float rope)
    {
        crane.RotateCabin(stick.X);
        crane.MoveSlider(stick.Y);
        crane.MoveHook(rope);
    }

    private void HasGrabbedObject(bool state)
    {
        _grabButton.SetActive(!state);
        _dropButton.SetActive(state);
    }

    private void HasObjectForGrab(bool state) => _grabButton.SetHighlighted(state);
}
