namespace Tarnwick.Data.Locations;

/// <summary>Scenery rolls its own seeded dice: a location must be the same on every visit, or saved things would end up in walls.</summary>
internal static class RandomChoices
{
    public static float Between(this Random random, float least, float most) => float.Lerp(least, most, random.NextSingle());

    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
