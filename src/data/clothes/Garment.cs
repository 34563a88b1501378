namespace Tarnwick.Data.Clothes;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Sound;

/// <summary>One piece of clothing: a mesh that fits everyone, and the loose thing that lies about until it is put on.</summary>
/// <param name="cut">Cuts it as it is worn.</param>
/// <param name="loose">How it lies on the ground, given its worn shape.</param>
internal sealed class Garment(Action<Tailor> cut, Func<Shape, Shape> loose)
{
    private const float Mass = 2f;

    private (SkinnedModel Worn, Shape Loose)? _made;

    /// <summary>Keeps its shape off the body, as a hat or a boot does.</summary>
    public static Garment Stiff(Action<Tailor> cut) => new(cut, worn => worn);

    public static Garment OnHead(Func<Shape> shape) => Stiff(tailor => tailor.OnHead(shape()));

    /// <summary>Lies flat on its back.</summary>
    public static Garment Soft(Action<Tailor> cut) => new(cut, worn => worn.Scale(1f, 1f, 0.4f).Rotate(-90, 0, 0));

    public void Prepare(string name) => _made ??= Make(name);

    public SceneObject Build(string name, ClothPart[] parts)
    {
        (SkinnedModel worn, Shape shape) = _made ??= Make(name);
        var cloth = new Cloth { _wearAudio = BodySounds.Dressing };
        cloth.ClothData.Parts.AddRange(parts);
        cloth.ClothData.Datas.Add(worn.Mesh, [.. worn.Materials]);
        new EntityTemplate(name, shape) { Mass = Mass, Surface = Surfaces.Rubber, IsInteractable = true }.Build(cloth);
        cloth._rigidbody = cloth.Require<Engine.Physics.Body>();
        return cloth.SceneObject;
    }

    private (SkinnedModel, Shape) Make(string name)
    {
        var tailor = new Tailor(Physique.Roomy);
        cut(tailor);
        Shape lying = loose(tailor.Skin.AtRest);
        return (tailor.Finish(name), lying.At(-lying.Bounds.Center).Grounded());
    }
}
