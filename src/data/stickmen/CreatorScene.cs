/*
 * Builds the stickman editor's scene and, separately, the controller object that runs the creator
 * in it. Build adds the installers, the scenery and the main camera; Controller is a factory that
 * StickmenContent registers under the gameplay controller's template path. The two share View, so
 * the free look starts from the main camera's pose.
 */
namespace Tarnwick.Data.Stickmen;

using CodeBase.Infrastructure.Installers;
using Tarnwick.Data.App;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Locations;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.UI;

/// <summary>Where stickmen are made: the open ground, turned so that its playground is behind a stickman who faces the camera.</summary>
internal static class CreatorScene
{
    private static readonly Pose View = new(new Vector3(0f, 1.4f, 2.9f), Quaternion.FromAngles(6f, 180f, 0f));

    public static void Build()
    {
        SceneObject installers = SceneParts.Installers();
        installers.Add<EntityFactoryInstaller>();
        installers.Add<EntitiesControllersFactoryInstaller>();
        installers.Add(new PlayerManagerInstaller
        {
            _spawnPoint = installers.AddChild("Spawn point").Transform,
            _skipPlayerEntityCreation = true,
        });
        installers.Add<StickmanCreatorGameplayInstaller>();
        installers.Add<SampleFaces>();

        // The camera stands at positive Z and looks back along -Z, so the scenery gets the same
        // half turn.
        Scenery.Plane.Build().Transform.Angles = new Vector3(0f, 180f, 0f);
        SceneParts.MainCamera(View);
    }

    public static SceneObject Controller()
    {
        // Order matters here: the creator needs the finished camera, the controller needs the
        // creator, and the button needs the controller as its click target.
        var root = new SceneObject("Stickman creator");
        SceneObject view = root.AddChild("Free look", View.Position, View.Rotation);
        // Switched off before its components are added, and not switched on again here.
        view.SetActive(false);
        view.Add<OrbitAim>();
        // Reuses the Z of View as the distance, 2.9, so moving the fixed camera along Z also
        // changes the free look's framing.
        view.Add(new FramingStage { TrackedOffset = Vector3.Up * 1.05f, Distance = View.Position.Z });
        VirtualCamera camera = view.Add(new VirtualCamera { Follow = root.Transform, FieldOfView = 50f });
        StickmanCreator creator = root.Add(new StickmanCreator { FreeLookCamera = camera });

        StickmanCreatorGameplayController controller = root.Add(new StickmanCreatorGameplayController { _creator = creator });
        ButtonNode back = Hud.Command(Icons.Undo, "Editor", Key.Escape).OnClick(controller, static gameplay => gameplay.Activate());
        controller._wayBack = Ui.Screen("Way back", back.At(Spot.TopLeft, Hud.Margin));
        controller._wayBack.Transform.SetParent(root.Transform, keepWorldPose: false);
        return root;
    }
}
