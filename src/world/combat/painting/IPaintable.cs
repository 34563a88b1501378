/// <summary>Something on which a hit leaves marks. Painters look for it on the object of the collider that they hit.</summary>
public interface IPaintable
{
    event Action<PaintData, IPaintable>? PaintSignal;

    void Paint(PaintData paintData);
}
