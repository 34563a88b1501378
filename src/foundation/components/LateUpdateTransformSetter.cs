/// <summary>Overrules the animation of some bones, each frame.</summary>
public sealed class LateUpdateTransformSetter : Component
{
    public TransformSetterItem[] Items = [];

    /// <summary>Added while playing.</summary>
    public List<TransformSetterItem> ItemsList = [];

    protected override void AfterUpdates()
    {
        Array.ForEach(Items, static item => item.Apply());
        ItemsList.ForEach(static item => item.Apply());
    }
}
