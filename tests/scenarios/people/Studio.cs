/*
 * Builds a stage with a camera, a sun and a chequered floor, and places people on it for the tests
 * to measure and picture. Everything hangs below one stage object. Look frames single shots, while
 * Sheet borrows the same camera for a flat, orthographic overview and then gives back the
 * perspective view and the floor, though not the camera's earlier pose.
 */
namespace Tarnwick.Scenarios.People;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;

/// <summary>A lit floor and a camera, to show people on.</summary>
internal sealed class Studio
{
    private const int SheetColumns = 9;
    private const float ColumnWidth = 1.75f;
    private const float RowHeight = 2.3f;

    private readonly SceneObject _stage = new("Studio");
    private readonly SceneObject _floor;
    private readonly Camera _camera;

    public Studio()
    {
        _camera = _stage.AddChild("Camera").Add(new Camera { FieldOfView = 32f });
        _stage.AddChild("Sun", default, Quaternion.FromAngles(42f, 205f, 0f)).Add(new Light());
        _floor = Shapes.Sheet(400, 400).Paint(Palette.Concrete, Finishes.Chequered).AddAsChild(_stage, "Floor").SceneObject;
    }

    public RigAnimator Add(Vector3 position, Mannequin? mannequin = null) =>
        (mannequin ?? Mannequin.Plain).AddTo(_stage.AddChild("Person", position));

    public void Look(Vector3 from, Vector3 at) => _camera.Transform.SetPose(from, Quaternion.Looking(at - from));

    /// <summary>A picture with a shelf for each of up to four clips, and on it the clip's moments from left to right.</summary>
    public void Sheet(TestEngine engine, string name, params MotionClip[] clips)
    {
        SceneObject sheet = _stage.AddChild(name);
        for (int row = 0; row < clips.Length; row++)
        {
            Shape shelf = Shapes.Box(SheetColumns * ColumnWidth, 0.04f, 1.2f).At(0, -0.02f, 0).Matte(Palette.Slate);
            // The first clip gets the top shelf at 3 * 2.3 = 6.9 and a fourth one stands at 0; a
            // fifth would fall below the picture.
            SceneObject shelfObject = shelf.AddAsChild(sheet, clips[row].AssetName, Vector3.Up * RowHeight * (3 - row)).SceneObject;
            for (int column = 0; column < SheetColumns; column++)
            {
                // The first moment lies 4 * 1.75 = 7 to the stage's right, which is the left of
                // the picture, as the camera looks back from positive z.
                Vector3 place = Vector3.Left * ColumnWidth * (column - (SheetColumns - 1) / 2f);
                RigAnimator figure = Mannequin.Plain.AddTo(shelfObject.AddChild("Moment", place, Quaternion.FromAngles(0, -70, 0)));
                figure.IsEnabled = false;
                // A loop ends where it starts, so it is sampled from 0 to 8/9 without a repeat.
                // Other clips are sampled mid-column, from 0.5/9 to 8.5/9.
                figure.Show(clips[row], clips[row].Loops ? (float)column / SheetColumns : (column + 0.5f) / SheetColumns);
            }
        }

        (_camera.IsOrthographic, _camera.HalfHeight) = (true, 2 * RowHeight + 0.1f);
        Look(new Vector3(0, 2 * RowHeight + 1.5f, 20), new Vector3(0, 2 * RowHeight - 0.1f, 0));
        _floor.SetActive(false);
        engine.Picture(name);
        _camera.IsOrthographic = false;
        _floor.SetActive(true);
        sheet.DestroyNow();
    }
}
