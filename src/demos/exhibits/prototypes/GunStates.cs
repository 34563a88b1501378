using Tarnwick.Engine.Animation;

/// <summary>The states of a first-person gun's animator.</summary>
public static class GunStates
{
    public const string Fire = "FIRE[NOT AIM]", Reload = "RELOAD", Empty = "EMPTY";

    public static void PlayShot(RigAnimator animator) => animator.Play(Fire, layer: 1, progress: 0f);
}
