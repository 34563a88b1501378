/// <summary>Marks where an older scene kept its ads. Like the three kinds below, it has no behaviour, and is in no scene.</summary>
public sealed class OldAdvertisingService : Component;

public sealed class OldBanner : Component;

public sealed class OldInterstitial : Component;

public sealed class OldRewarded : Component;
