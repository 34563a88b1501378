/*
 * Draws one image for each wheel, placed to scale, and keeps it and the engine's image coloured by
 * health. DrawDamagePlan runs from Initialize and hands each part to Watch, which subscribes to
 * its health and paints it once at the start. StopWatchingParts must run before the images go,
 * since the parts hold delegates that write to them.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <content>The plan of the wheels and the engine, each coloured by its health.</content>
public sealed partial class CarStateUI
{
    /// <summary>Copied for each wheel.</summary>
    public Image WheelImageRef = null!;

    public Image EngineImage = null!;
    public Color FullHPPartColor, HightHPPartColor, LowHPPartColor, DeadPartColor;

    /// <summary>How far from the middle of the plan the farthest wheel is drawn.</summary>
    public float MaxLocalDistanceBetweenWheels = 20f;

    private readonly List<Image> _wheelImages = [];
    private readonly Dictionary<DamageableObject, Action<float>> _watchers = [];

    public IReadOnlyList<Image> WheelImages => _wheelImages;

    /// <summary>
    /// Damaged parts blend between the two middle colours: at 0.25 a quarter of the way from low to
    /// high. The full colour needs a health of at least 1.
    /// </summary>
    public void OnChangeHealthPart(DamageableObject part, Image image) => image.Color = part.HealthPercent switch
    {
        >= 1f => FullHPPartColor,
        <= 0f => DeadPartColor,
        var health => Color.Lerp(LowHPPartColor, HightHPPartColor, health),
    };

    private void DrawDamagePlan(VehicleController vehicle)
    {
        // A farthest wheel at 2 and a limit of 20 give a scale of 10. Without wheels,
        // DefaultIfEmpty supplies a 0 so that Max does not throw.
        float farthest = vehicle.Wheels.Select(wheel => wheel.LocalPositionOnAwake.Length()).DefaultIfEmpty().Max();
        float scale = farthest > 0f ? MaxLocalDistanceBetweenWheels / farthest : 0f;
        WheelImageRef.SceneObject.SetActive(false);
        foreach ((int index, Wheel wheel) in vehicle.Wheels.Index())
        {
            Image image = WheelImageRef.Instantiate(WheelImageRef.Transform.Parent);
            image.SceneObject.Name = $"{WheelImageRef.SceneObject.Name}_{index}";
            image.SceneObject.SetActive(true);
            image.Rect.Offset = wheel.LocalPositionOnAwake.XZ * scale;
            _wheelImages.Add(image);
            Watch(wheel, image);
        }

        EngineImage.SceneObject.SetActive(Car?.EngineDamageableObject is not null);
        if (Car?.EngineDamageableObject is { } engine)
            Watch(engine, EngineImage);
    }

    private void Watch(DamageableObject part, Image image)
    {
        // The delegate is stored because unsubscribing needs the same one again.
        part.OnChangeHealthAction += _watchers[part] = _ => OnChangeHealthPart(part, image);
        OnChangeHealthPart(part, image);
    }

    private void StopWatchingParts()
    {
        foreach ((DamageableObject part, Action<float> watcher) in _watchers)
            part.OnChangeHealthAction -= watcher;

        _watchers.Clear();
    }
}
