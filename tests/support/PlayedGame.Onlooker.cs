namespace Tarnwick.Testing;

using Tarnwick.Toolkit.Cameras;

public sealed partial class PlayedGame
{
    /// <summary>Puts the view at a fixed spot, above every other camera, and lets the blend finish.</summary>
    public void Watch(Vector3 from, Vector3 at)
    {
        var view = new SceneObject("Onlooker");
        view.Transform.SetPose(from, Quaternion.Looking(at - from));
        view.Add(new VirtualCamera { Priority = 1000 });
        Run(0.8f);
    }
}
