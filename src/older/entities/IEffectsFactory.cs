/// <summary>Shows effects by their descriptors.</summary>
[Shared]
public interface IEffectsFactory
{
    /// <summary>The effect appears once its template has loaded. Removing it again is up to the template.</summary>
    void CreateEffect(EffectEntity effectEntity, Vector3 position, Quaternion rotation, Transform? parent = null);
}
