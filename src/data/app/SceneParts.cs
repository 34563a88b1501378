namespace Tarnwick.Data.App;

using CodeBase.Infrastructure.Installers;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Cameras;

/// <summary>What scenes have in common.</summary>
internal static class SceneParts
{
    /// <summary>The object that holds a scene's installers, with the window service already on it. Later installers run later.</summary>
    public static SceneObject Installers()
    {
        var installers = new SceneObject("Installers");
        installers.Add(new UIServiceInstaller { _windowsRoot = WindowsRoot() });
        return installers;
    }

    public static Transform WindowsRoot() => new SceneObject("Windows").Add<UiRect>().SceneObject.Add<Canvas>().Transform;

    /// <summary>The scene's eye and ear. It stays at the pose until a virtual camera takes over.</summary>
    public static Camera MainCamera(Pose pose)
    {
        var view = new SceneObject("Main Camera") { Tag = Camera.MainTag };
        view.Transform.Pose = pose;
        view.Add<SoundListener>();
        Camera camera = view.Add<Camera>();
        view.Add<CameraDirector>();
        return camera;
    }
}
