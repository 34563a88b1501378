namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>Lets a piece of a vehicle fall off.</summary>
public static class LoosePieces
{
    /// <summary>Makes the piece a free body that flies on as the vehicle was going. One that is loose already keeps its body.</summary>
    public static Body ComeLoose(this Transform piece, float mass)
    {
        Body? carrier = piece.Parent?.GetInParents<Body>();
        piece.SetParent(null);
        if (piece.TryGet(out Body? existing))
            return existing;

        // It starts inside the vehicle's hull, from which it should slip and not be shot.
        const float MaxEscapeSpeed = 3f;
        Body body = piece.SceneObject.Add(new Body { Mass = mass, Interpolates = true, MaxDepenetrationSpeed = MaxEscapeSpeed });
        body.Velocity = carrier?.VelocityAt(piece.Position) ?? Vector3.Zero;
        return body;
    }
}
