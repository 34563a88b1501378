using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A slam of the hand. It hurts everything there, and throws only people.</summary>
public sealed class GorillaAttack : AreaAttack
{
    public const string Event = "ID_GORILLA_ATTACK";

    private const float Harm = 100f;
    private const float TearDistance = 2f;

    [Authored] internal IGrabber _grabber = null!;
    [Authored] internal Transform _hand = null!;
    [Authored] internal ForceParameters _hitForce = null!;

    protected override string EventName => Event;

    protected override void Attack() => StartRoutine(Slam());

    private IEnumerator<Wait> Slam()
    {
        // What the hand held must be free before it can be struck.
        _grabber.Ungrab();
        yield return Wait.EndOfFrame;

        Vector3 centre = _hand.Position;
        foreach (Body body in HurtAround(centre, Harm))
        {
            Log.Info($"[GORILLA]{body.SceneObject.Name}");
            if (IsPelvis(body))
            {
                Throw(body, centre, _hitForce);
                TearApartWithin(TearDistance, body, centre);
            }

            KnockLoose(body, centre);
        }

        _source.PlayOnce(_attackClip);
    }
}
