namespace Tarnwick.Testing;

using System.Globalization;

/// <summary>Where a test's random numbers start. The default is the environment variable <c>TARNWICK_SEED</c>, or else 1.</summary>
public readonly struct Seed
{
    private readonly bool _isChosen;
    private readonly int? _chosen;

    private Seed(int? chosen) => (_isChosen, _chosen) = (true, chosen);

    /// <summary>As the game is played: the run is not repeatable, and uses all cores.</summary>
    public static Seed None { get; } = new(null);

    /// <summary>The number that the default stands for.</summary>
    public static int Shared { get; } =
        Environment.GetEnvironmentVariable("TARNWICK_SEED") is { Length: > 0 } given ? int.Parse(given, CultureInfo.InvariantCulture) : 1;

    public int? Number => _isChosen ? _chosen : Shared;

    public static implicit operator Seed(int number) => new(number);
}
