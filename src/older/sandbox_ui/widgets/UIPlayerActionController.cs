using Game.InteractiveSystem;

/// <summary>Shows the buttons that fit what a hand holds and what is in reach.</summary>
public sealed class UIPlayerActionController : Component
{
    [Authored] internal Hand _hand = null!;
    [Authored] internal InteractableObjectCollector _interactiveObjectCollector = null!;
    [Authored] internal SceneObject _grabButton = null!;

    /// <summary>Stands in for the grab button while there is nothing to grab.</summary>
    [Authored] internal SceneObject _hideGrabButton = null!;
    [Authored] internal SceneObject _throwButton = null!;
    [Authored] internal SceneObject _kickButton = null!;

    protected override void EachFrame()
    {
        bool isEmpty = _hand.CurentGrabbable is null;
        bool hasReach = _interactiveObjectCollector.CatchedObjects.Count > 0;
        _grabButton.SetActive(isEmpty && hasReach);
        _hideGrabButton.SetActive(isEmpty && !hasReach);
        _throwButton.SetActive(!isEmpty);
        _kickButton.SetActive(isEmpty);
    }
}
