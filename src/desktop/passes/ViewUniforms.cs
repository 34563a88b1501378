/*
 * Gathers the view, sky, fog, sun and lamps in one struct whose bytes are uploaded as they lie, so
 * the order and types of its fields must match the shader's block. The constructor sets the view
 * and either studio or scene light; AddLamps and the shadow pass then add their parts, all before
 * the upload. Spare W components carry further values, such as the lamp count in Fog.W.
 */
namespace Tarnwick.Desktop.Passes;

using System.Runtime.CompilerServices;
using Tarnwick.Engine.Rendering;

/// <summary>What every shader knows of the view, the sky and the lights. It mirrors the block in common.glsl, which explains it.</summary>
internal struct ViewUniforms
{
    private const float SunStrength = 0.76f;
    private const float StudioSunStrength = 0.62f;
    private const float ConeCore = 0.6f;

    private static readonly SkyMaterial StudioSky =
        new() { AmbientAbove = new(0.74f, 0.76f, 0.8f), AmbientBelow = new(0.58f, 0.57f, 0.57f) };
    private static readonly Vector3 DefaultToSun = new Vector3(0.45f, 0.77f, -0.45f).Normalized;
    private static readonly Color DefaultSunColor = new(1f, 0.95f, 0.84f);

    public Matrix4x4 WorldToClip;
    public InlineArray3<Matrix4x4> WorldToShadow;
    public Vector4 ShadowTexels;
    public Vector4 Eye;
    public Vector4 ViewRight;
    public Vector4 ViewUp;
    public Vector4 ViewForward;
    public Vector4 ToSun;
    public Vector4 SunColor;
    public Vector4 AmbientAbove;
    public Vector4 AmbientBelow;
    public Vector4 Zenith;
    public Vector4 Horizon;
    public Vector4 Nadir;
    public Vector4 CloudColor;
    /// <summary>
    /// X is where fog starts, Y one over its length, Z the clock's time and W the number of lamps.
    /// </summary>
    public Vector4 Fog;
    public InlineArray8<Vector4> LampPlace;
    public InlineArray8<Vector4> LampColor;
    public InlineArray8<Vector4> LampCone;

    public ViewUniforms(Camera camera, in Viewpoint viewpoint)
    {
        WorldToClip = viewpoint.WorldToClip;
        // W tells the two cases apart: 0 for a direction towards the eye, 1 for a position.
        Eye = viewpoint.IsOrthographic ? new Vector4(-viewpoint.Forward, 0f) : new Vector4(viewpoint.Position, 1f);

        // An orthographic view has one direction only, so its sky is drawn as a wide lens would see it.
        float zoom = viewpoint.IsOrthographic ? 1f / viewpoint.Projection.M22 : 1f;
        // Right and up are scaled to half the view's size at distance 1. An orthographic M22 of
        // 0.2 gives zoom 5, so up keeps length 1. The W components carry the projection's two
        // depth terms.
        ViewRight = new Vector4(viewpoint.Right / (viewpoint.Projection.M11 * zoom), viewpoint.Projection.M33);
        ViewUp = new Vector4(viewpoint.Up / (viewpoint.Projection.M22 * zoom), viewpoint.Projection.M43);
        ViewForward = new Vector4(viewpoint.Forward, 0f);

        if (camera.UsesStudioLight)
            LightAsStudio(viewpoint);
        else
            LightAsScene();
    }

    public readonly int LampCount => (int)Fog.W;

    /// <summary>
    /// Squaring approximates the step from display to linear colour: 0.5 becomes 0.25.
    /// </summary>
    public static Vector4 Linear(Color color) => color.ToVector() * color.ToVector();

    /// <summary>Takes the lamps that matter most to this view: strong, wide and near ones.</summary>
    public void AddLamps(in Viewpoint viewpoint, int most)
    {
        var volume = new ViewVolume(viewpoint);
        // Weights start at 0, so free slots fill from the first one up, and a lamp without
        // intensity or range gets none. The lamp arrays hold eight, so most must lie between 1 and
        // 8.
        Span<float> weights = stackalloc float[most];
        for (int i = 0; i < Light.All.Count; i++)
        {
            Light lamp = Light.All[i];
            Vector3 position = lamp.Transform.Position;
            if (lamp.Kind == LightKind.Sun || !volume.Touches(new Bounds(position, new Vector3(lamp.Range * 2f))))
                continue;

            // Intensity 2 and range 10 at distance 4 weigh 20 / 5 = 4. Once the slots are full, a
            // lamp must outweigh the weakest to replace it.
            float weight = lamp.Intensity * lamp.Range / (1f + Vector3.Distance(position, viewpoint.Position));
            int slot = IndexOfLeast(weights);
            if (weight <= weights[slot])
                continue;

            weights[slot] = weight;
            SetLamp(slot, lamp);
            Fog.W = Math.Max(Fog.W, slot + 1);
        }
    }

    private static int IndexOfLeast(ReadOnlySpan<float> values)
    {
        int least = 0;
        for (int i = 1; i < values.Length; i++)
        {
            if (values[i] < values[least])
                least = i;
        }

        return least;
    }

    private void SetLamp(int slot, Light lamp)
    {
        float halfAngle = float.DegreesToRadians(lamp.ConeAngle) * 0.5f;
        // Together with the W below this makes a ramp over the cosine, from 0 at the cone's edge
        // to 1 at its core. A 60 degree cone has cosines 0.866 and 0.951, so the steepness is
        // about 11.8. Other lamps get slope 0 and a constant 1, and the floor keeps a cone of no
        // width from dividing by zero.
        float steepness = lamp.Kind == LightKind.Spot ? 1f / Math.Max(MathF.Cos(halfAngle * ConeCore) - MathF.Cos(halfAngle), 1e-4f) : 0f;
        LampPlace[slot] = new Vector4(lamp.Transform.Position, 1f / (lamp.Range * lamp.Range));
        LampColor[slot] = (Linear(lamp.Color) * lamp.Intensity) with { W = steepness > 0f ? -MathF.Cos(halfAngle) * steepness : 1f };
        LampCone[slot] = new Vector4(lamp.Transform.Forward * steepness, 0f);
    }

    private void LightAsStudio(in Viewpoint viewpoint)
    {
        SetSky(StudioSky);
        // Built from the camera's own axes, so the light comes from above, behind and left of the
        // camera whichever way it looks.
        ToSun = new Vector4((viewpoint.Up * 0.7f - viewpoint.Forward * 0.6f - viewpoint.Right * 0.5f).Normalized, 0f);
        SunColor = Linear(new Color(1f, 0.98f, 0.94f)) * StudioSunStrength;
    }

    private void LightAsScene()
    {
        Atmosphere? atmosphere = Atmosphere.Active;
        (float start, float end) = (atmosphere?.FogStart ?? Atmosphere.DefaultFogStart, atmosphere?.FogEnd ?? Atmosphere.DefaultFogEnd);
        SetSky(atmosphere?.Sky ?? SkyMaterial.Day);
        // Fog from 50 to 250 gives 1 / 200 = 0.005; the floor covers an end at or before the
        // start. W starts at 0 for AddLamps to raise.
        Fog = new Vector4(start, 1f / Math.Max(end - start, 1e-3f), Clock.Time, 0f);

        // A scene with neither sun nor atmosphere has not thought about light, and gets a summer day.
        Light? sun = Light.Sun;
        ToSun = new Vector4(sun is null ? DefaultToSun : -sun.Transform.Forward, 0f);
        // Without a sun, an atmosphere means no sunlight at all, while a scene lacking both gets
        // full strength.
        SunColor = Linear(sun?.Color ?? DefaultSunColor) * SunStrength * (sun?.Intensity ?? (atmosphere is null ? 1f : 0f));
    }

    private void SetSky(SkyMaterial sky)
    {
        AmbientAbove = Linear(sky.AmbientAbove);
        AmbientBelow = Linear(sky.AmbientBelow);
        // Sky colours are stored as they are, unlike the squared ambient ones. SkyPass picks the
        // starry variant when W is above 0.
        Zenith = sky.Zenith.ToVector() with { W = sky.Stars };
        Horizon = sky.Horizon.ToVector();
        Nadir = sky.Nadir.ToVector();
        CloudColor = sky.CloudColor.ToVector() with { W = sky.CloudCover };
    }
}
