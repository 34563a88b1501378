/*
 * Swaps one material slot of a renderer when the piece breaks, or hides the renderer, and undoes
 * that on restore. InitDamageObject has to run first, because DoDeath and RestoreObject work on
 * the renderer and default material that it finds. DoDeath also starts the particles and asks the
 * vehicle's sounds for shards; each of these is skipped if absent.
 */
namespace Kestrow;

using Tarnwick.Engine.Rendering;

public enum GlassShardsType { None, Easy, Medium, Hard }

/// <summary>A piece that shatters.</summary>
public class GlassDO : DamageableObject
{
    /// <summary>Without one, broken glass is hidden.</summary>
    public Material? BrokenGlassMaterial;

    public ParticleEmitter? ShardsParticles;

    /// <summary>The slot of the renderer that is the glass.</summary>
    public int GlassMaterialIndex;

    public GlassShardsType SoundShardsType;

    private VehicleSFX? _vehicleSfx;

    protected SurfaceVisual? Renderer { get; private set; }

    protected Material? DefaultGlassMaterial { get; private set; }

    public override void InitDamageObject()
    {
        // A second run would record whatever is in the slot by then, such as the lit glass from
        // LightObject.TryInitSoftSwitch, as the default material.
        if (IsInited)
            return;

        base.InitDamageObject();
        _vehicleSfx = GetInParents<CarController>()?.VehicleSFX;
        Renderer = GetInChildren<SurfaceVisual>();
        DefaultGlassMaterial = Renderer?.Materials[GlassMaterialIndex];
    }

    public override void DoDeath()
    {
        if (BrokenGlassMaterial is null)
            Renderer?.IsEnabled = false;
        else
            Renderer?.SetMaterial(GlassMaterialIndex, BrokenGlassMaterial);

        ShardsParticles?.SetActive(true);
        ShardsParticles?.Play();
        _vehicleSfx?.PlayGlassShards(SoundShardsType, Transform.Position);
    }

    public override void RestoreObject()
    {
        base.RestoreObject();
        if (BrokenGlassMaterial is null)
            Renderer?.IsEnabled = true;
        else
            Renderer?.SetMaterial(GlassMaterialIndex, DefaultGlassMaterial);

        ShardsParticles?.SetActive(false);
    }
}
