/// <summary>What the older catalogue says an entity can do.</summary>
public enum EntityPossibilities
{
    Explodeable,
    Piercer,
    Destructible,
    Dismemberment,
    Electro,
    Flying,
    Armored,
    Laser,
    Titan,
}
