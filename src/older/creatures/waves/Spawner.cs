/*
 * Runs the waves in list order. InitiateSpawning starts the first; StartSpawn queues its enemies
 * and SendIn brings them in one by one while there is room. Deaths reach Bury, and
 * EndWaveIfCleared removes a wave with nobody queued or alive, then starts either the countdown to
 * the next StartSpawn or the closing music. CurentWave, its queue and its list of the living are
 * the state that all these steps share.
 */
using Game.AI;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Injection;

/// <summary>Sends waves of enemies into an arena, each when the one before is dead, with music and a countdown.</summary>
public sealed class Spawner : Component
{
    private const float PoolSeconds = 3f;
    private const float SpawnPeriod = 1f;
    private const float FinalTuneDelay = 5f;
    private const int CountdownTicks = 3;
    private const int MostBodies = 2;

    /// <summary>Shown for a moment when the scene starts, and then hidden.</summary>
    [Authored] internal SceneObject[] _enemiesForPool = [];
    [Authored] internal List<Wave> _waves = [];
    [Authored] internal float _timeBetweenWaves = 5f;
    [Authored] internal Transform[] _positions = [];
    [Authored] internal SoundSource _battleMusic = null!;
    [Authored] internal SoundClip? _wavesMusic;
    [Authored] internal SoundClip? _clearWaveMusic;

    /// <summary>Played after the last wave.</summary>
    [Authored] internal SoundClip? _betweenWavesMusic;
    [Authored] internal SoundSource _countDownAudio = null!;
    [Authored] internal SoundClip? _countClip;

    /// <summary>
    /// Oldest body first, so that Bury clears away the one that has lain longest.
    /// </summary>
    private readonly Queue<SceneObject> _deadEnemies = [];
    private Container _container = null!;
    private bool _spawningInitiated;

    /// <summary>None before, between and after the waves.</summary>
    public Wave? CurentWave { get; private set; }

    public int WavesLeft => _waves.Count;

    public void Construct(Container container) => _container = container;

    public void InitiateSpawning()
    {
        // The gate may be crossed many times, but the first crossing alone counts.
        if (_spawningInitiated)
            return;

        _spawningInitiated = true;
        StartSpawn();
    }

    public void StartSpawn()
    {
        // The current wave stays at the head of the list until it is cleared. Calling this while
        // it is running would queue its enemies twice.
        if (_waves is not [Wave wave, ..])
            return;

        PlayMusic(_wavesMusic);
        CurentWave = wave;
        Array.ForEach(wave.Enemies, wave.QueuePoolEnemies.Enqueue);
        StartRoutine(SendIn(wave));
    }

    protected override void WhenStarted() => StartRoutine(HidePool());

    protected override void EachFrame()
    {
        // An enemy that a tool has deleted reports no death, and must not hold the wave up.
        CurentWave?.AliveEnemies.RemoveAll(static enemy => !enemy.IsAlive());
        EndWaveIfCleared();
    }

    private IEnumerator<Wait> HidePool()
    {
        yield return Wait.Seconds(PoolSeconds);
        Array.ForEach(_enemiesForPool, static enemy => enemy.IfAlive()?.SetActive(false));
    }

    private IEnumerator<Wait> SendIn(Wave wave)
    {
        while (wave.QueuePoolEnemies.Count > 0)
        {
            yield return Wait.Seconds(SpawnPeriod);
            // With no room the template stays queued and is tried again a second later. MaxOnArena
            // must be above zero, or the queue never empties.
            if (wave.AliveEnemies.Count < wave.MaxOnArena && wave.QueuePoolEnemies.TryDequeue(out SceneObject? template))
                wave.AliveEnemies.Add(Spawn(template));
        }
    }

    private SceneObject Spawn(SceneObject template)
    {
        SceneObject enemy = _container.Instantiate(template, Chance.Pick(_positions).Position, Quaternion.FromAngles(0f, 180f, 0f), null);
        enemy.SetActive(true);
        // An enemy without a HealthSystem is never buried; it leaves the wave only when its object
        // is destroyed.
        enemy.GetInChildren<HealthSystem>()?.OnDead.Invoked += Bury;
        return enemy;
    }

    private void Bury(HealthSystem health)
    {
        health.OnDead.Invoked -= Bury;
        // The health may sit on a child, while AliveEnemies holds whole enemies, so the root is
        // what must be removed.
        SceneObject body = health.Transform.Root.SceneObject;
        CurentWave?.AliveEnemies.Remove(body);
        _deadEnemies.Enqueue(body);
        // With two bodies allowed, the third death destroys the first body, if it still exists.
        if (_deadEnemies.Count > MostBodies)
            _deadEnemies.Dequeue().IfAlive()?.Destroy();

        EndWaveIfCleared();
    }

    private void EndWaveIfCleared()
    {
        if (CurentWave is not { AliveEnemies.Count: 0, QueuePoolEnemies.Count: 0 } cleared)
            return;

        // Cleared before anything else, because Bury and EachFrame both call this, and a second
        // call must not start a second countdown.
        CurentWave = null;
        _waves.Remove(cleared);
        _battleMusic.Stop();
        _battleMusic.PlayOnce(_clearWaveMusic);
        StartRoutine(_waves.Count > 0 ? CountDown() : Celebrate());
    }

    private IEnumerator<Wait> CountDown()
    {
        // By default 5 - 3 = 2 seconds pass quietly and three ticks fill the rest. With a pause of
        // three seconds or less the ticks still take three.
        if (_timeBetweenWaves > CountdownTicks)
            yield return Wait.Seconds(_timeBetweenWaves - CountdownTicks);

        for (int tick = 0; tick < CountdownTicks; tick++)
        {
            _countDownAudio.PlayOnce(_countClip);
            yield return Wait.Seconds(1f);
        }

        StartSpawn();
    }

    private IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(FinalTuneDelay);
        PlayMusic(_betweenWavesMusic);
    }

    private void PlayMusic(SoundClip? music)
    {
        _battleMusic.Stop();
        _battleMusic.Clip = music;
        _battleMusic.Play();
    }
}
