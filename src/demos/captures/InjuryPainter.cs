/*
 * Takes one limb at a time off a figure and saves the paint on its stump as a mask. Draw with a
 * limb calls Restore, then PaintItem, which paints at the bone and shrinks it away; ExportTexture
 * then takes a picture of the surface and names the file after the last item painted. ExportAll
 * runs that round for each entry of Items, and ExportAllButton starts it for a caller that does
 * not await. The animator and the paint surface must be set first.
 */
namespace Game.InteractiveSystem.Testing;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Painting;

/// <summary>Where the wound goes when a limb is lost.</summary>
/// <param name="RotationLocalForwardDirection">The way that the paint is thrown, in the bone's own axes.</param>
public sealed record InjuryPainterItem(InjuryLimbId LimbId, HumanBone BoneId, Vector3 RotationLocalForwardDirection);

/// <summary>Takes a limb off a figure, paints the stump, and writes that paint out as a mask.</summary>
public sealed class InjuryPainter : Component
{
    private const int MaskSide = 256;

    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal PaintSurface _targetPaintable = null!;
    [Authored] internal PaintBrush[] _decals = [];
    [Authored] internal float _radius = 0.45f;
    [Authored] internal string _exportName = "";
    [Authored] internal string _exportDirectoryPath = "";

    private InjuryPainterItem? _item;

    public static IReadOnlyList<InjuryPainterItem> Items { get; } =
    [
        new(InjuryLimbId.Head, HumanBone.Neck, Vector3.Right),
        new(InjuryLimbId.LeftArm, HumanBone.LeftUpperArm, Vector3.Right),
        new(InjuryLimbId.RightArm, HumanBone.RightUpperArm, Vector3.Right),
        new(InjuryLimbId.LeftLeg, HumanBone.LeftUpperLeg, Vector3.Right),
        new(InjuryLimbId.RightLeg, HumanBone.RightUpperLeg, Vector3.Right),
    ];

    public void Set(RigAnimator animator, PaintSurface targetPaintable, string exportName, string exportDirectoryPath) =>
        (_animator, _targetPaintable, _exportName, _exportDirectoryPath) = (animator, targetPaintable, exportName, exportDirectoryPath);

    public void SetRadius(float radius) => _radius = radius;

    /// <summary>Moves there, and paints every decal once.</summary>
    public void Paint(Vector3 position, Quaternion rotation)
    {
        Transform.SetPose(position, rotation);
        // Each brush is rebuilt to take its radius from _radius in place of the decal's own, and
        // to have no variation.
        foreach (PaintBrush decal in _decals)
            new PaintBrush(decal.Color, _radius, decal.Shape) { Variation = 0f }.Paint(_targetPaintable, position, rotation);
    }

    public void Draw() => Paint(Transform.Position, Transform.Rotation);

    public void Draw(InjuryLimbId limbId)
    {
        Restore();
        PaintItem(Items.First(item => item.LimbId == limbId));
    }

    /// <summary>Wipes the paint off and gives the limbs back.</summary>
    public void Restore()
    {
        // Turning the surface off and on again is what wipes it. The scale goes back on every bone
        // in Items, whichever limb was taken.
        _targetPaintable.Deactivate();
        _targetPaintable.Activate();
        foreach (InjuryPainterItem item in Items)
            _animator.Bone(item.BoneId)!.LocalScale = Vector3.One;
    }

    public void PaintItem(InjuryPainterItem item)
    {
        _item = item;
        Transform bone = _animator.Bone(item.BoneId)!;
        Paint(bone.Position, Quaternion.Looking(bone.Rotation * item.RotationLocalForwardDirection, bone.Up));
        // Comes last, once the pose has been read and painted: a zero scale shrinks the bone and
        // all below it to a point.
        bone.LocalScale = Vector3.Zero;
    }

    public async Task DrawThenExportTexture(InjuryLimbId limbId)
    {
        Draw(limbId);
        // ExportTexture takes the surface as it is at that moment, so the paint gets two physics
        // steps first.
        await Wait.PhysicsStep;
        await Wait.PhysicsStep;
        ExportTexture();
    }

    public void ExportTexture()
    {
        // Null until PaintItem has run. Paint and the Draw without a limb do not set it, and then
        // there is no bone to name the file after.
        if (_item is null)
        {
            Log.Error("Nothing to export");
            return;
        }

        string path = Path.Combine(_exportDirectoryPath, $"{_exportName}_DismemberMask_{InjuryLimb.GetLimb(_item.BoneId)}.png");
        ExportDamageAsTexture.ExportAlphaAsR8(_targetPaintable.PictureFromTheFront(MaskSide), path);
    }

    public void ExportAllButton() => ExportAllAndReport().Unawaited();

    public async Task ExportAll()
    {
        foreach (InjuryPainterItem item in Items)
            await DrawThenExportTexture(item.LimbId);
    }

    private async Task ExportAllAndReport()
    {
        Log.Info("ExportAll in progress...");
        await ExportAll();
        Restore();
        Log.Info("ExportAll is done!");
    }
}
