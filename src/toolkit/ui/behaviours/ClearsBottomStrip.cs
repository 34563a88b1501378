namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>Lifts a pinned rectangle by the height of the <see cref="BottomStrip"/>, for as long as one shows.</summary>
public sealed class ClearsBottomStrip : Component
{
    private float _lift;

    protected override void AfterUpdates()
    {
        if (_lift == BottomStrip.Height)
            return;

        Require<UiRect>().Offset += new Vector2(0f, BottomStrip.Height - _lift);
        _lift = BottomStrip.Height;
    }
}
