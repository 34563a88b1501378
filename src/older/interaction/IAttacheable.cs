using Tarnwick.Engine.Physics;

/// <summary>Something that is tied to a body, such as a balloon.</summary>
public interface IAttacheable
{
    void AttachTo(Body body);

    void AttachTo(Body body, ConfigurableJointParameters parameters);

    void Detach();
}
