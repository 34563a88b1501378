/*
 * Hides the renderers and clears the target's Detectable in one step, and brings them back in
 * another. IsVisible guards both, so a repeated call does nothing.
 */
using Game.InteractiveSystem;

/// <summary>Hides a character from eyes and sensors.</summary>
public sealed class HumanInvisibility : Capability, IInvisible
{
    [Authored] internal MeshRenderersContainer _meshRenderersContainer = null!;
    [Authored] internal ITarget _target = null!;
    [Authored] internal IHealth _health = null!;

    public override string Name => "INVISIBILITY";

    public bool IsVisible { get; private set; } = true;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        IsVisible = true;
    }

    public void SetInvisible()
    {
        if (!IsVisible)
            return;

        _meshRenderersContainer.Hide();
        IsVisible = _target.Detectable = false;
    }

    public void SetVisible()
    {
        if (IsVisible)
            return;

        // Someone who died while hidden is drawn again but stays undetectable, as Detectable comes
        // back only while health remains.
        _meshRenderersContainer.Show();
        (IsVisible, _target.Detectable) = (true, !_health.IsHealthEnded);
    }
}
