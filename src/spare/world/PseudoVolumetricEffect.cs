/// <summary>Hides its effects when it is disabled. Showing one is left to others. It is on no template.</summary>
public sealed class PseudoVolumetricEffect : Component
{
    [Authored] internal SceneObject[] _effects = [];

    protected override void WhenDisabled() => Array.ForEach(_effects, effect => effect.IfAlive()?.SetActive(false));
}
