/// <summary>A view through the eyes, which brings its own arms.</summary>
public sealed class FPPCharacterView : CharacterView
{
    [Authored] internal SceneObject _FPPSkeletonRoot = null!;
    [Authored] internal SceneObject _FPPMeshesRoot = null!;

    public override void Activate()
    {
        base.Activate();
        ShowArms(true);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        ShowArms(false);
    }

    /// <summary>
    /// The base class switches only the camera. Skeleton and meshes have separate roots, so both
    /// are switched here, or one would stay active without the other.
    /// </summary>
    private void ShowArms(bool areShown)
    {
        _FPPSkeletonRoot.SetActive(areShown);
        _FPPMeshesRoot.SetActive(areShown);
    }
}
