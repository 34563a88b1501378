/// <summary>Puts a few noisy objects where it stands, each in its turn.</summary>
public sealed class NoiceCreator : Component
{
    [Authored] internal SceneObject[] _noises = [];

    private readonly Queue<SceneObject> _noisesQueue = [];

    public void MakeNoise()
    {
        if (!_noisesQueue.TryDequeue(out SceneObject? noise))
            return;

        noise.Transform.Position = Transform.Position;
        noise.SetActive(true);
        _noisesQueue.Enqueue(noise);
    }

    protected override void WhenEnabled()
    {
        foreach (SceneObject noise in _noises)
        {
            noise.Transform.SetParent(null);
            _noisesQueue.Enqueue(noise);
        }
    }

    /// <summary>They have left the tree, and would stay behind.</summary>
    protected override void WhenDestroyed() => Array.ForEach(_noises, static noise => noise.IfAlive()?.Destroy());
}
