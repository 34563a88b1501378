namespace Tarnwick.Data.People;

using Tarnwick.Data.Modelling;

public enum HairStyle { Bald, Short, Quiff, Curly, Bob, Ponytail, Bun, Crest }

public enum FacialHair { None, Moustache, Beard }

/// <summary>What a face shows. A blank one has no features at all, for a face that is drawn on.</summary>
public enum Expression { Smile, Calm, Stern, Blank }

/// <summary>Everything that makes one person look unlike another. Start from the defaults and change a few.</summary>
public sealed record PersonLook
{
    public Physique Physique { get; init; } = Physique.Average;

    public Color Skin { get; init; } = Palette.Skin;

    public Color Hair { get; init; } = Palette.DarkWood;

    public HairStyle HairStyle { get; init; } = HairStyle.Quiff;

    public FacialHair FacialHair { get; init; }

    public Expression Expression { get; init; }

    public Color Eyes { get; init; } = Palette.Black;

    /// <summary>None leaves the chest bare.</summary>
    public Color? Top { get; init; } = Palette.Orange;

    /// <summary>The height that the sleeves come down to; <see cref="Landmarks.Collar"/> for none.</summary>
    public float SleevesTo { get; init; } = Landmarks.Biceps;

    public Color Trousers { get; init; } = Palette.Navy;

    public float TrousersTo { get; init; } = Landmarks.Ankle;

    public Color Shoes { get; init; } = Palette.Red;

    public Color Soles { get; init; } = Palette.White;

    public Color? Gloves { get; init; }

    /// <summary>Adds whatever else belongs to the body: a belt, a badge, a cape.</summary>
    public Action<Tailor>? Details { get; init; }
}
