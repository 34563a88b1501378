/*
 * Blows a segment up and passes the explosion down the train. Explode changes the look, frees the
 * segment in Uncouple, throws it in Fling, then sets off the next one after a delay. The links are
 * laid when a locomotive explodes, so a wagon that goes before that sets off nothing.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Rails;

// A segment explodes once. A locomotive sets off its wagons one after another.
public sealed partial class TrainSegment
{
    /// <summary>
    /// Counts as a later place than 0 to 99, so that BuildChain may claim a segment that has none.
    /// </summary>
    private const int InNoChain = 100;

    [Authored] internal List<ParticleEmitter> _explosionParticles = [];
    [Authored] internal List<SoundSource> _explosionAudioSources = [];
    [Authored] internal MeshRenderersContainer _explosionMeshRenderersContainer = null!;
    [Authored] internal Material _explosionMaterial = null!;
    [Authored] internal float _explodedMassScale;
    [Authored] internal float _explodedImpulseScaleMin;
    [Authored] internal float _explodedImpulseScaleMax;
    [Authored] internal float _explodedTorqueScaleMin;
    [Authored] internal float _explodedTorqueScaleMax;
    [Authored] internal bool _explosionChainEnabled;
    /// <summary>
    /// Runs from this segment's explosion to the next, so delays add up: at 0.5 throughout, the
    /// third wagon follows the locomotive by 1.5 seconds.
    /// </summary>
    [Authored] internal float _explosionChainDelay;

    public bool IsExploded { get; private set; }

    public int ExplosionChainIndex { get; private set; } = InNoChain;

    public TrainSegment? ExplosionChainNextSegment { get; private set; }

    public void ForceExplode() => Explode(Vector3.Up);

    public void Explode(Vector3 impulseDirection)
    {
        if (IsExploded)
            return;

        // Set first, so that a further hit or the chain stops at the check above. EachPhysicsStep
        // reads it too, and cuts the engines.
        IsExploded = true;
        _explosionParticles.ForEach(static particles => particles.Play());
        _explosionAudioSources.ForEach(static source => source.Play());
        foreach (SphereCollider wheel in Vehicle.Wheels.SelectMany(static axle => axle.GetAllInChildren<SphereCollider>()))
            wheel.IsEnabled = false;

        foreach (Visual renderer in _explosionMeshRenderersContainer.Renderers)
            renderer.Materials = [.. renderer.Materials.Select(_ => _explosionMaterial)];

        // Must precede the look at the next segment below, since a locomotive gets its link in
        // here.
        Uncouple();
        Fling(impulseDirection);
        if (ExplosionChainNextSegment is { } next)
            SetOffLater(next).Unawaited();
    }

    private void Uncouple()
    {
        Vehicle.IsCouplingEnabled = false;
        if (Vehicle is Locomotive locomotive)
        {
            locomotive.MaxSpeed = 0f;
            if (_explosionChainEnabled)
                BuildChain(locomotive);

            locomotive.DecoupleFirstWagon();
        }
        else if (Vehicle is Wagon wagon)
        {
            wagon.Recouples = false;
            wagon.Disconnect();
        }
    }

    /// <summary>A wagon that cannot explode is passed over.</summary>
    private void BuildChain(Locomotive locomotive)
    {
        TrainSegment[] chain = [this, .. locomotive.Wagons.Select(static wagon => wagon.Get<TrainSegment>()).OfType<TrainSegment>()];
        // With two wagons, the locomotive gets place 0 and the first wagon 1, while the last keeps
        // its old place. A segment that holds a lower place from another chain ends the loop and
        // keeps its link.
        for (int i = 0; i < chain.Length - 1 && chain[i].ExplosionChainIndex >= i; i++)
            (chain[i].ExplosionChainNextSegment, chain[i].ExplosionChainIndex) = (chain[i + 1], i);
    }

    private void Fling(Vector3 direction)
    {
        Rigidbody.Mass *= _explodedMassScale;
        Rigidbody.AddForce(direction * Chance.Range(_explodedImpulseScaleMin, _explodedImpulseScaleMax), ForceKind.VelocityChange);
        // One draw picks the side, the other the strength: 2 and 5 give a roll from 2 to 5 or from
        // -5 to -2.
        float roll = Maths.Sign(Chance.Range(-1f, 1f)) * Chance.Range(_explodedTorqueScaleMin, _explodedTorqueScaleMax);
        Rigidbody.AddTorque(Transform.Forward * roll, ForceKind.VelocityChange);
    }

    private async Task SetOffLater(TrainSegment next)
    {
        await Wait.Seconds(_explosionChainDelay);
        next.IfAlive()?.ForceExplode();
    }
}
