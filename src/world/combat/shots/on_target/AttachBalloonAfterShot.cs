/*
 * Makes one balloon at the point of each shot that strikes a body; a miss or bodiless scenery gets
 * none.
 */
using Core.Systems.InteractableSystem;


/// <summary>Ties a new balloon to the struck body.</summary>
public sealed class AttachBalloonAfterShot : ShotReactor
{
    [Authored] internal Core.Systems.InteractableSystem.Balloon _balloon = null!;

    public override string Name => "ATTACH BALLOON";

    public override void ReactOnShot(ShotData shotData)
    {
        if (shotData.ShotBody is not { } body)
            return;

        Balloon balloon = _balloon.Instantiate(shotData.ShotPoint, Quaternion.Identity);
        // A copy of an inactive template starts inactive, so it is switched on before it is tied.
        balloon.SceneObject.SetActive(true);
        balloon.AttachTo(body);
    }
}
