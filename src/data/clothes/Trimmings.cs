namespace Tarnwick.Data.Clothes;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Small things that people and garments share. A lift is how far off the bare body a thing lies.</summary>
internal static class Trimmings
{
    /// <summary>Just over the clothes that a person comes with.</summary>
    public const float OverOwnClothes = 0.01f;

    extension(Tailor tailor)
    {
        public Tailor Belt(Color color, Color buckle, float lift = OverOwnClothes + 0.003f) => tailor
            .Torso(0.985f, 1.03f, color, lift)
            .OnFront(Box(0.055f, 0.045f, 0.012f).Metal(buckle), 0f, 1.008f, lift);

        /// <summary>Pins a shape, modelled around the origin and facing forward, to the front of the body.</summary>
        public Tailor OnFront(Shape shape, float right, float height, float lift = OverOwnClothes) =>
            tailor.OnTorso(shape.Yaw(right * 130f).At(tailor.Physique.Torso.Front(right, height, lift)));

        public Tailor Buttons(Color color, float right = 0f, float lift = OverOwnClothes)
        {
            for (float height = 1.09f; height < 1.42f; height += 0.1f)
                tailor.OnFront(Sphere(0.011f, 6).Scale(1, 1, 0.5f).Gloss(color), right, height, lift);

            return tailor;
        }

        /// <summary>A strip down the front whose width changes evenly: a shirt front, a tie, an apron or a zip.</summary>
        public Tailor Panel((float Height, float Width) bottom, (float Height, float Width) top, Color color, float lift = OverOwnClothes)
        {
            const int Rows = 10;
            const float Depth = 0.012f;

            BodyOutline torso = tailor.Physique.Torso;
            float[] across = [-0.5f, -0.25f, 0f, 0.25f, 0.5f];
            return tailor.OnTorso(Loft([.. Enumerable.Range(0, Rows + 1).Select(row => Section(row / (float)Rows))]).Matte(color));

            Vector3[] Section(float share)
            {
                (float y, float width) = (Maths.Lerp(bottom.Height, top.Height, share), Maths.Lerp(bottom.Width, top.Width, share));
                Vector3[] face = [.. across.Select(x => torso.Front(x * width, y, lift))];
                return [.. face, .. Enumerable.Reverse(face).Select(point => point + Vector3.Back * Depth)];
            }
        }

        public Tailor Hoops(Color color, float lift = OverOwnClothes)
        {
            for (float height = 1.05f; height < 1.42f; height += 0.11f)
                tailor.Torso(height, height + 0.05f, color, lift).Arms(height - 0.06f, height - 0.01f, color, lift);

            return tailor;
        }

        /// <summary>A strap over each shoulder, from the front of the body to its back. A loop also goes on below the arm.</summary>
        public Tailor Straps(Color color, float from, float lift = OverOwnClothes, bool areLoops = false)
        {
            const float Right = 0.08f;
            const float Drop = 0.03f;

            BodyOutline torso = tailor.Physique.Torso;
            Vector3[] front = [.. Enumerable.Range(0, 7).Select(step => torso.Front(Right, Maths.Lerp(from, 1.485f, step / 6f), lift))];
            IEnumerable<Vector3> back = Enumerable.Reverse(front).Select(point => point with { Z = 2 * torso.At(point.Y).Z - point.Z });
            Vector3[] path = [.. front, V(Right, 1.51f + lift, -0.006f), .. back];
            if (areLoops)
                path = [V(Right, from - Drop, 0f), .. path, V(Right, from - Drop, 0f)];

            return tailor.OnTorso(Tube(path, 0.005f, 6).At(-Right, 0, 0).Scale(3.8f, 1, 1).At(Right, 0, 0).MirrorX().Matte(color));
        }

        public Tailor Neckband(Color color, float radius = 0.062f) =>
            tailor.OnChest(Torus(radius, 0.018f, 14, 6).Rotate(14, 0, 0).At(0, 1.52f, 0).Matte(color));

        /// <summary>Shoes with a shaft up to a height.</summary>
        public Tailor Boots(Color color, Color sole, float to, float lift = OverOwnClothes) =>
            tailor.Shoes(color, sole, lift / 2f).Legs(Landmarks.Ground, to, color, lift);
    }
}
