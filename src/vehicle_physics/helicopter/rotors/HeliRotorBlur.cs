namespace HelicopterPhysics.Mechanics.Rotors;

using HelicopterPhysics.Inputs;
using Tarnwick.Engine.Rendering;

/// <summary>Shows a fast rotor as a blurred disc in place of its blades.</summary>
public sealed class HeliRotorBlur : Component, IHeliRotor
{
    private const int FirstBlurredTexture = 2;

    public SceneObject? BlurGeo;
    public SceneObject? DoubleSideBlurGeo;
    public float MaxDPS = 5400f;
    public Material? BlurMat;
    public List<SceneObject> Blades = [];

    /// <summary>Slowest first.</summary>
    public List<Texture> BlurTextures = [];

    private BaseRotor? _rotor;

    public void UpdateRotor(float dps, InputController input)
    {
        float speed = _rotor is { Detached: true } ? 0f : Maths.Clamp01(dps / MaxDPS);
        int index = Math.Min((int)(speed * BlurTextures.Count), BlurTextures.Count - 1);
        if (index >= 0)
            BlurMat?.Texture = BlurTextures[index];

        bool isBlurred = index >= FirstBlurredTexture;
        foreach (SceneObject blade in Blades)
        {
            blade.SetActive(!isBlurred);
            BlurGeo?.SetActive(isBlurred);
            DoubleSideBlurGeo?.SetActive(isBlurred);
        }
    }

    protected override void WhenCreated()
    {
        _rotor = GetInParents<BaseRotor>();
        if (BlurMat is null)
            return;

        // The template's material is shared by every helicopter of the kind, and they do not spool together.
        BlurMat = BlurMat.Copy();
        BlurGeo?.Get<SurfaceVisual>()?.Material = BlurMat;
        DoubleSideBlurGeo?.Get<SurfaceVisual>()?.Material = BlurMat;
    }
}
