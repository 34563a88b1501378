/// <summary>Asks a mask for a layer. Nothing uses it.</summary>
public static class MaskExtentions
{
    public static bool LayerInMask(this LayerMask mask, int layer) => mask.Contains(layer);
}
