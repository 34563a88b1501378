namespace Tarnwick.Engine.Rendering;

public sealed partial class ParticleEmitter
{
    private readonly List<ParticleEmitter> _family = [];
    private float _time;
    private float _owed;
    private bool _isBurstDue;
    private bool _isEndingDue;
    private bool _hasLastPosition;
    private Vector3 _lastPosition;
    private Vector3 _velocity;

    /// <summary>Raised each time that it starts from the beginning.</summary>
    public event Action? Played;

    public bool IsEmitting { get; private set; }

    /// <summary>Whether it is emitting or still has live particles.</summary>
    public bool IsPlaying => IsEmitting || Count > 0;

    /// <summary>Whether it or any emitter below it is playing.</summary>
    public bool IsAnyPlaying => IsPlaying || FindFamily().Exists(static emitter => emitter.IsPlaying);

    /// <summary>Starts from the beginning, with the emitters below it. A loop that is already emitting just goes on.</summary>
    public void Play()
    {
        if (!CanCarryOut(SceneObject.IsActiveInScene))
            return;

        foreach (ParticleEmitter emitter in FindFamily())
            emitter.Begin();
    }

    /// <summary>Stops emitting, with the emitters below it. Live particles play out unless cleared.</summary>
    public void Stop(bool clear = false)
    {
        foreach (ParticleEmitter emitter in FindFamily())
        {
            emitter.IsEmitting = false;
            if (clear)
                emitter.Count = 0;
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (PlaysWhenEnabled)
            Begin();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        IsEmitting = false;
        _isEndingDue = false;
        Count = 0;
    }

    protected override void AfterUpdates()
    {
        if (Count > 0)
            Move(Clock.DeltaTime);

        if (IsEmitting)
            Advance(Clock.DeltaTime);

        if (_isEndingDue && !IsAnyPlaying)
            End();
    }

    private List<ParticleEmitter> FindFamily()
    {
        _family.Clear();
        CollectInChildren(_family, includeInactive: true);
        return _family;
    }

    private void Begin()
    {
        // Emitters come late in the run order, so one that is played from another's enabled hook is not running yet.
        if (!IsEnabled || !SceneObject.IsActiveInScene || (IsEmitting && Loops))
            return;

        IsEmitting = true;
        _isBurstDue = true;
        _isEndingDue = Ending != EmitterEnding.Stay;
        _time = -Delay;
        _owed = 0f;
        _hasLastPosition = false;
        Played?.Invoke();
    }

    private void Advance(float seconds)
    {
        // An effect is often played first and put in place afterwards, which must not count as travel.
        Vector3 position = Transform.Position;
        Vector3 travelled = _hasLastPosition ? position - _lastPosition : Vector3.Zero;
        (_lastPosition, _hasLastPosition) = (position, true);
        _velocity = seconds > 0f ? travelled / seconds : Vector3.Zero;

        float from = Math.Max(_time, 0f);
        _time += seconds;
        if (_time < 0f)
            return;

        if (_isBurstDue)
            Emit(Burst);

        _owed += PerSecond * ((Loops ? _time : Math.Min(_time, Duration)) - from) + PerMetre * travelled.Length();
        int due = (int)_owed;
        _owed -= due;
        for (int i = 0; i < due && Count < Capacity; i++)
            EmitEarlier(seconds * i / due, -travelled * ((float)i / due));

        _isBurstDue = _time >= Duration;
        if (!_isBurstDue)
            return;

        IsEmitting = Loops;
        _time = Duration > 0f ? _time % Duration : 0f;
    }

    /// <summary>A stream is born all through a frame. Born at its end, it would come in clumps.</summary>
    private void EmitEarlier(float age, Vector3 worldOffset)
    {
        Particle particle = NewParticle(worldOffset);
        particle.Age = age;
        if (age < particle.Lifetime && Travel(ref particle, age))
            Add(particle);
    }

    private void End()
    {
        _isEndingDue = false;
        if (Ending == EmitterEnding.Destroy)
            SceneObject.Destroy();
        else
            SceneObject.SetActive(false);
    }
}
