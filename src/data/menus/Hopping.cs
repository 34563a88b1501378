namespace Tarnwick.Data.Menus;

using Tarnwick.Engine.UI;

/// <summary>Sends a wave of hops through a row of things, again and again, in real time.</summary>
internal sealed class Hopping : Component
{
    private const float HopSeconds = 0.42f;
    private const float Lag = 0.08f;

    [Authored] internal List<UiRect> _hoppers = [];
    [Authored] internal float _height;
    [Authored] internal float _rest;

    protected override void EachFrame()
    {
        float time = Clock.RealTime % (_hoppers.Count * Lag + HopSeconds + _rest);
        for (int i = 0; i < _hoppers.Count; i++)
        {
            float progress = Maths.Clamp((time - i * Lag) / HopSeconds, 0f, 1f);
            _hoppers[i].Offset = new Vector2(0f, 4f * progress * (1f - progress) * _height);
        }
    }
}
