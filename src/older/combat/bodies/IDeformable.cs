/// <summary>Something that can be dented.</summary>
public interface IDeformable
{
    event Action<IDeformable, DeformingData>? DeformSignal;

    void Deform(DeformingData deformingData);
}
