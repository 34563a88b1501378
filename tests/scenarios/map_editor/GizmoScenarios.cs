/*
 * Drags the handles of a transform gizmo with the mouse and checks what becomes of a cube. Stage
 * builds a camera, a ground, the cube and a handle that targets it, and Drag turns two points in
 * the world into a mouse drag on the screen. The drags depend on where the cube stands and which
 * tool is active, so frames are run after a change of tool before the next drag.
 */
namespace Tarnwick.Scenarios.MapEditor;

using SceneGizmo;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;

public sealed class GizmoScenarios
{
    [Scenario("gizmo")]
    public void ACubeIsMovedTurnedAndStretchedByItsHandles()
    {
        using var engine = TestEngine.Start();
        (TransformHandle handle, Transform cube) = Stage(engine, eye: new Vector3(5f, 4.5f, -7f));
        TransformGizmo gizmo = handle.InnerHandle!;
        (gizmo.positionSnap, gizmo.rotationSnap, gizmo.scaleSnap) = (new Vector3(0.5f), 15f, new Vector3(0.25f));
        engine.Picture("move");

        // Moves 1.3 along X, which the step of 0.5 brings to 1.5.
        Drag(engine, new Vector3(2.1f, 0f, 0f), new Vector3(3.4f, 0f, 0f));
        Assert.Equal(1.5f, cube.Position.X, 0.001f);
        // Begins beside the cube, now at X 1.5, and moves on two axes at once: -1.4 and -0.9 snap
        // to -1.5 and -1, which ends at (0, 0, -1).
        Drag(engine, new Vector3(2.5f, 0f, -1f), new Vector3(1.1f, 0f, -1.9f));
        Assert.InRange(Vector3.Distance(new Vector3(0f, 0f, -1f), cube.Position), 0f, 0.001f);

        cube.Position = Vector3.Zero;
        handle.SetActiveTool(TransformHandleTool.Rotate);
        engine.RunFrames(2);
        engine.Picture("rotate");
        Vector3 OnRing(float yaw) => Quaternion.FromAngles(0f, yaw, 0f) * Vector3.Forward * 2f;
        // This stretch of the ring lies on the far side of the cube from the eye, and a drag there
        // must turn nothing.
        Drag(engine, OnRing(-45f), OnRing(-10f));
        Assert.Equal(Quaternion.Identity, cube.Rotation);
        // On the near side, 26 degrees snap to 30 with steps of 15.
        Drag(engine, OnRing(130f), OnRing(156f));
        Assert.Equal(30f, cube.Angles.Y, 0.01f);

        handle.SetActiveTool(TransformHandleTool.Move | TransformHandleTool.Scale);
        engine.RunFrames(2);
        // The ratio 3.2 / 2 is 1.6, and the nearest step of 0.25 is 1.5. X and Z must stay as they
        // were.
        Drag(engine, Vector3.Up * 2f, Vector3.Up * 3.2f);
        Assert.Equal(new Vector3(1f, 1.5f, 1f), cube.LocalScale);
        engine.Picture("scale");

        handle.TryClearTarget();
        Assert.False(gizmo.SceneObject.IsActive);
    }

    [Fact]
    public void AScaleDragBegunAlongItsAxisChangesNothing()
    {
        using var engine = TestEngine.Start();
        (TransformHandle handle, Transform cube) = Stage(engine, eye: new Vector3(0f, 0f, 9f));
        int drags = 0;
        handle.InnerHandle!.endedDraggingHandle.Wire(handle, _ => drags++);
        handle.SetActiveTool(TransformHandleTool.Scale);
        engine.RunFrames(2);

        // The eye looks straight down the Z axis, so the drag starts where that axis has no length
        // on the screen. Counting the ended drags proves that a handle was really held, as a
        // missed one would leave the scale unchanged too.
        Drag(engine, Vector3.Forward * 2f, new Vector3(1f, 1f, 2f));
        Assert.Equal((1, Vector3.One), (drags, cube.LocalScale));
    }

    private static (TransformHandle Handle, Transform Cube) Stage(TestEngine engine, Vector3 eye)
    {
        // The tag lets Drag find this camera through Camera.Main.
        Camera camera = new SceneObject("Camera") { Tag = Camera.MainTag }.Add(new Camera { FieldOfView = 45f });
        camera.Transform.SetPose(eye, Quaternion.Looking(-eye));
        Shapes.Sheet(400f, 400f).At(0f, -1.5f, 0f).Paint(Palette.Silver, Finishes.Chequered).AddTo(new SceneObject("Ground"));
        SceneObject cube = Shapes.Box(1f, 1f, 1f).Gloss(Palette.Orange).AddTo(new SceneObject("Cube")).SceneObject;

        var holder = new SceneObject("Handle");
        holder.AddChild("Gizmo").Add(new TransformGizmo { disableWhenNoTarget = true });
        TransformHandle handle = holder.Add<TransformHandle>();
        handle.SetTarget(cube);
        engine.RunFrames(3);
        return (handle, cube.Transform);
    }

    private static void Drag(TestEngine engine, Vector3 from, Vector3 to)
    {
        engine.Drag(Camera.Main!.WorldToScreen(from).XY, Camera.Main.WorldToScreen(to).XY);
        engine.RunFrames(2);
    }
}
