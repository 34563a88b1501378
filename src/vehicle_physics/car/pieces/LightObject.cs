/*
 * Keeps a lamp's wanted state in LightIsOn and brings glass, light object and animator into line
 * with it. Switch is the way in: a hard lamp changes material at once through SwitchHard, while a
 * soft one runs the Fade routine on the material that TryInitSoftSwitch prepared. Breaking hides
 * the light but leaves LightIsOn alone, so RestoreObject can read it.
 */
namespace Kestrow;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;

public enum CarLightType { Main, Brake, TurnLeft, TurnRight, Reverse }

/// <summary>A lamp. It switches by changing its glass, or by fading the glass's glow, and stays dark once broken.</summary>
public sealed class LightObject : GlassDO
{
    private const string IsOnFlag = "LightIsOn";
    private const string IsBrokenFlag = "IsBroken";

    public CarLightType CarLightType;

    /// <summary>The source of light, shown while lit.</summary>
    public SceneObject? LightGO;

    /// <summary>The halo of a lamp that does not fade.</summary>
    public SceneObject? LightParticle;

    /// <summary>Hidden when the lamp breaks.</summary>
    public SceneObject? LightRoot;

    public Material? OnLightMaterial;
    public bool IsSoftSwitch;
    public float OnSwitchSpeed = 10f;
    public float OffSwitchSpeed = 2f;
    public float Intensity = 2f;
    public bool EnableOnStart;

    private Material? _fadingMaterial;
    private RigAnimator? _animator;
    private Routine? _fading;

    public bool LightIsOn { get; private set; }

    public override void InitDamageObject()
    {
        base.InitDamageObject();
        _animator = Get<RigAnimator>();
    }

    /// <summary>Gives a fading lamp its lit glass for good: from then on only the glow changes.</summary>
    public void TryInitSoftSwitch()
    {
        if (!IsSoftSwitch)
            return;

        InitDamageObject();
        Renderer?.SetMaterial(GlassMaterialIndex, OnLightMaterial);
        // Taken after the lit material is in the slot, so that SetGlow works on that one and not
        // on the default glass.
        _fadingMaterial = Renderer?.OwnMaterial(GlassMaterialIndex);
        SetGlow(LightIsOn ? Intensity : 0f);
    }

    public void Switch() => Switch(!LightIsOn, forceSwitch: true);

    /// <param name="value">Whether to light it.</param>
    /// <param name="forceSwitch">Skips the fade.</param>
    public void Switch(bool value, bool forceSwitch = false)
    {
        // A broken lamp can still be switched off, but not on.
        value &= !IsDead;
        if (value == LightIsOn)
            return;

        LightIsOn = value;
        // Two fades at once would both write the glow, so the running one ends first.
        _fading?.Stop();
        // A broken hard lamp is left out, since SwitchHard would put whole glass over the broken.
        // A broken soft lamp still fades, so its own material is dark when it is put back.
        if (IsSoftSwitch && _fadingMaterial is not null)
            _fading = StartRoutine(Fade(forceSwitch));
        else if (!IsSoftSwitch && !IsDead && Renderer is not null)
            SwitchHard(Renderer);

        if (!IsDead)
            _animator?.Set(IsOnFlag, LightIsOn);
    }

    public override void DoDeath()
    {
        base.DoDeath();
        _animator?.Set(IsBrokenFlag, true);
        LightGO?.SetActive(false);
        LightRoot?.SetActive(false);
    }

    public override void RestoreObject()
    {
        base.RestoreObject();
        _animator?.Set(IsBrokenFlag, false);
        LightGO?.SetActive(LightIsOn);
        LightRoot?.SetActive(true);
        // The base class may just have put the default glass in the slot, where SetGlow would have
        // no visible effect.
        if (_fadingMaterial is not null)
            Renderer?.SetMaterial(GlassMaterialIndex, _fadingMaterial);
    }

    protected override void WhenStarted()
    {
        // Set to the opposite first, as Switch returns early when the state is already the one
        // asked for.
        LightIsOn = !EnableOnStart;
        Switch(EnableOnStart, forceSwitch: true);
    }

    private void SwitchHard(SurfaceVisual glass)
    {
        glass.SetMaterial(GlassMaterialIndex, LightIsOn ? OnLightMaterial : DefaultGlassMaterial);
        LightParticle?.SetActive(LightIsOn);
        LightGO?.SetActive(LightIsOn);
    }

    private IEnumerator<Wait> Fade(bool atOnce)
    {
        (float from, float to, float rate) = LightIsOn ? (0f, Intensity, OnSwitchSpeed) : (1f, 0f, OffSwitchSpeed);
        if (!LightIsOn)
            LightGO?.SetActive(false);

        // Progress runs from 0 to 1, so the default speeds take about 0.1 seconds to light and 0.5
        // to go dark. With atOnce the loop is skipped and only the end state is set.
        for (float progress = 0f; progress < 1f && !atOnce; progress += rate * Clock.DeltaTime)
        {
            SetGlow(Maths.Lerp(from, to, progress));
            yield return Wait.NextFrame;
        }

        LightGO?.SetActive(LightIsOn);
        SetGlow(to);
    }

    private void SetGlow(float level) => _fadingMaterial?.Emission = new Color(level, level, level) * _fadingMaterial.Color;
}
