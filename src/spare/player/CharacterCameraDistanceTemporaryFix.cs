using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

/// <summary>Sizes a following camera to the height of the character that it is on. It is on no template.</summary>
public sealed class CharacterCameraDistanceTemporaryFix : Component
{
    private const float TrackedShareOfHeight = 2f / 3f;
    private const float DistancePerTrackedHeight = 1.5f;

    [Authored] internal VirtualCamera _camera = null!;

    public void SetupCamera()
    {
        FramingStage framing = _camera.Require<FramingStage>();
        float trackedHeight = GetCharacterHeight() * TrackedShareOfHeight;
        framing.TrackedOffset = Vector3.Up * trackedHeight;
        framing.Distance = trackedHeight * DistancePerTrackedHeight;
    }

    public float GetCharacterHeight()
    {
        List<Bounds> skins = GetAllInChildren<SkinnedVisual>().ConvertAll(skin => skin.WorldBounds);
        return skins.Count == 0 ? 0f : skins.Max(skin => skin.Max.Y) - skins.Min(skin => skin.Min.Y);
    }
}
