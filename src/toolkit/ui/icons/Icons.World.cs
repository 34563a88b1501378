/*
 * Supplies the catalogue's drawings of people, gear, weapons, vehicles and scenery through the one
 * static Icons class. Lines go in the first text, while small details such as heads and eyes, and
 * some whole silhouettes, go in the second. Since all parts of the class share one set of names, a
 * new field must not reuse a name from another part. All the fields are set in one type
 * initialisation, so a constructor that throws for one drawing would make every icon unavailable,
 * not just that one.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

// People, weapons, vehicles and the other things in the catalogue.
public static partial class Icons
{
    /// <summary>
    /// The head is in the second text, so it comes out solid above a body of plain lines. The arms
    /// slope down from the neck at 12 8.5.
    /// </summary>
    public static readonly VectorIcon Person = new("M5 10 12 8.5 19 10 M12 8.5 12 14 M8 22 12 14 16 22", "O12 4 2.6");
    public static readonly VectorIcon Walk = new(
        "M7 13 8 9.5 12 8 14.5 11.5 18 12.5 M12 8 11 14 14.5 17.5 15 22 M11 14 9.5 18.5 7 22",
        "O13 3.8 2.4");
    public static readonly VectorIcon Run = new(
        "M5 10.5 8.5 7.5 13.5 8.5 16 12 20 12 M13.5 8.5 10.5 14 15 17 13.5 22 M10.5 14 8.5 17.5 3.5 17.5",
        "O16 4.3 2.4");
    public static readonly VectorIcon Jump = new(
        "M5 4 8 8.5 16 8.5 19 4 M12 8.5 12 13 M7.5 18 8.5 14 12 13 15.5 14 16.5 18 M5 22 19 22",
        "O12 4.3 2.4");
    public static readonly VectorIcon Crouch = new("M13 10 8 16 14 16.5 11.5 21.5 15 21.5 M13 10 16 13 20 12.5", "O15 6 2.5");
    public static readonly VectorIcon Ragdoll = new("M8 15 14 17 18 13 22 16 M14 17 21 20 M8 15 10 9.5 14 8 M8.5 15.5 7 20", "O4.3 13 2.6");
    /// <summary>
    /// The mouth's arc from 30 to 150 passes through 90, the lowest point, and so smiles. An arc
    /// from 210 to 330 would pass over the top and frown.
    /// </summary>
    public static readonly VectorIcon Face = new("O12 12 9.5 A12 12 5 30 150", "O8.7 9.7 1.4 O15.3 9.7 1.4");
    /// <summary>
    /// The end angle of 418 is 360 + 58. Written as 58, the arc would go the short way across the
    /// bottom; as 418 it sweeps 296 degrees round the left, top and right. The ends at 122 and 58
    /// lie evenly about 90, close to the jaw's corners at x 8 and x 16.
    /// </summary>
    public static readonly VectorIcon Skull = new("M8 21 8 17.5 J12 10.5 8.2 122 418 L16 21 Z M12 21 12 18.5", "O8.7 11.3 2 O15.3 11.3 2");
    public static readonly VectorIcon Mind = new(
        "M8 21.5 8 18 C0.5 12 4.5 2.5 12 2.5 Q18.5 2.5 19 9 L21.5 14 19 14.5 19 18 15 18 15 21.5 O11.5 9.5 2.5");
    public static readonly VectorIcon Robot = new(
        "R4 8 16 12 3 M12 8 12 4.5 M1.5 13 1.5 15 M22.5 13 22.5 15 M10 16.5 14 16.5",
        "O12 3.5 1.8 O9 12.5 1.5 O15 12.5 1.5");
    /// <summary>
    /// The head's arc ends at 19.5 10, above the right side. The hem then zigzags back in steps of
    /// 3.75, from 19.5 to 15.75, 12 and 8.25, and Z finishes the last one.
    /// </summary>
    public static readonly VectorIcon Ghost = new(
        "M4.5 21 4.5 10 J12 10 7.5 180 360 V21 L15.75 18 12 21 8.25 18 Z",
        "O9.3 10.5 1.4 O14.7 10.5 1.4");
    /// <summary>
    /// The toes pair up about x 12, as 4.5 with 19.5 and 9 with 15. The pad's outline returns to
    /// its start at 12 11, so it needs no Z. The space before the join keeps 20.5 apart from the
    /// next command.
    /// </summary>
    public static readonly VectorIcon Paw = new(
        "",
        "O4.5 11 2.3 O9 5.8 2.5 O15 5.8 2.5 O19.5 11 2.3 M12 11 C15 11 16 14 18 16 C20 19 17.5 21.5 15 20.5 Q12 19.5 9 20.5 "
        + "C6.5 21.5 4 19 6 16 C8 14 9 11 12 11");
    public static readonly VectorIcon Fist = new(
        "M5 10 5 7 Q7 4 9 7 Q11 3 13 6.5 Q15 3.5 16.7 7 Q19 5 20 8 V14 L17 18 17 21 8 21 8 18 3.5 13.5 Q3 10 6 10 H11 "
        + "Q12.5 13.5 8.5 14 M9 7 9 10 M13 6.5 13 9.5 M16.7 7 16.7 10");
    public static readonly VectorIcon Health = new("M9 3 15 3 15 9 21 9 21 15 15 15 15 21 9 21 9 15 3 15 3 9 9 9 Z");
    public static readonly VectorIcon Syringe = new(
        "M15 5 19 9 10 18 6 18 6 14 Z M6 18 2.5 21.5 M17 7 20 4 M18 2 22 6 M13.5 3.5 20.5 10.5 M10 10.5 12 12.5");
    public static readonly VectorIcon Shield = new("M12 2.5 20 5.5 20 12 Q20 18.5 12 21.5 Q4 18.5 4 12 V5.5 Z");
    public static readonly VectorIcon Shirt = new("M8.5 3.5 Q12 8 15.5 3.5 L22 7 20 11.5 17.5 10.5 17.5 21 6.5 21 6.5 10.5 4 11.5 2 7 Z");
    public static readonly VectorIcon Trousers = new("M6 3 18 3 20 21 14.5 21 12 10.5 9.5 21 4 21 Z M6 6.5 18 6.5");
    public static readonly VectorIcon Boot = new("M5 3 12.5 3 12.5 11.5 Q21 13 21 18 V20.5 H5 Z M5 17 20.5 17");
    public static readonly VectorIcon Hat = new("M2 18 22 18 M6.5 18 6 6 18 6 17.5 18 M6.5 14 17.5 14");
    /// <summary>
    /// The shell's arc rises over the top from 3 13 to 21 13, and the visor is a separate line
    /// beginning on the right edge.
    /// </summary>
    public static readonly VectorIcon Helmet = new("M3 16 3 13 J12 13 9 180 360 V20 H11 Z M21 10.5 11 10.5 13 15 21 15");
    public static readonly VectorIcon Backpack = new(
        "M5 21 5 11 Q5 6 10 6 H14 Q19 6 19 11 V21 Z M9.5 6 9.5 3 14.5 3 14.5 6 M9 21 9 15 15 15 15 21 M9 11 15 11");
    public static readonly VectorIcon Sword = new("M8 13 17.5 3.5 21 3 20.5 6.5 11 16 M5.5 11.5 12.5 18.5 M8.5 15.5 3.5 20.5");
    public static readonly VectorIcon Pistol = new(
        "M3 6 21.5 6 21.5 10.5 10.5 10.5 8.5 19 3 19 5.5 10.5 3 10 Z M14.5 10.5 Q14.5 14.5 9.7 14.5");
    /// <summary>
    /// The body is one solid silhouette. Only the barrel and the sights, too thin for an area, are
    /// drawn as lines.
    /// </summary>
    public static readonly VectorIcon Rifle = new(
        "M15 10 23 10 M20.5 10 20.5 8 M9 7 13 7",
        "M1 9.5 6 9 7 8 18 8 18 12 14.5 12 16 17 13.3 17.7 11.7 12.5 10 12.5 8.7 16.5 6.3 16 7.2 12.5 5.5 12.5 1 15");
    /// <summary>
    /// The second round is the first moved 10 to the right, so 4.5 becomes 14.5 and 7 becomes 17.
    /// Change both to keep them alike.
    /// </summary>
    public static readonly VectorIcon Ammo = new(
        "M4.5 21 4.5 9 Q4.5 5 7 3 Q9.5 5 9.5 9 V21 Z M4.5 10 9.5 10 M14.5 21 14.5 9 Q14.5 5 17 3 Q19.5 5 19.5 9 V21 Z "
        + "M14.5 10 19.5 10");
    /// <summary>
    /// One unbroken line that passes 12 12 in the middle. The control points on either side, 8 18.5
    /// and 16 5.5, lie in a straight line through that point, which keeps the crossing smooth;
    /// moving only one would put a kink there.
    /// </summary>
    public static readonly VectorIcon Endless = new(
        "M12 12 C8 5.5 2.5 7.5 2.5 12 C2.5 16.5 8 18.5 12 12 C16 5.5 21.5 7.5 21.5 12 C21.5 16.5 16 18.5 12 12");
    public static readonly VectorIcon Grenade = new(
        "O11 15 6.5 M8.5 8.5 8.5 4 13.5 4 13.5 8.5 M13.5 4 Q21 6 21 14 M4.5 15 17.5 15 M11 9 11 21");
    /// <summary>
    /// The last arc shares the body's centre but has a radius of 4 instead of 7.5, so it lies
    /// inside as a highlight at the upper left.
    /// </summary>
    public static readonly VectorIcon Bomb = new("O10.5 14 7.5 M14 7 16 5.5 19 8.5 17.5 10.5 M17.5 7 20 4.5 M22 2.5 A10.5 14 4 180 250");
    public static readonly VectorIcon Rocket = new(
        "M8 13 Q12 3 21 3 Q21 12 11 16 Z M9.5 9.5 5 9.5 3 13 8 13 M14.5 14.5 14.5 19 11 21 11 16 M6.5 17.5 3 21",
        "O15.5 8.5 1.7");
    public static readonly VectorIcon Explosion = new(
        "M12 2 14 8 20.5 4.5 17.5 10.5 22.5 13.5 16.5 15 17.5 21.5 12 17.5 7 22 7.5 15.5 1.5 13.5 7 10.5 4 4.5 10 7.5 Z");
    /// <summary>
    /// The four lines cross the ring, whose edges are at 4.5 and 19.5, and stop at 7 and 17 so that
    /// the middle stays clear.
    /// </summary>
    public static readonly VectorIcon Crosshair = new("O12 12 7.5 M12 2 12 7 M12 17 12 22 M2 12 7 12 M17 12 22 12");
    public static readonly VectorIcon Target = new("O12 12 9.5 O12 12 5.2", "O12 12 1.9");
    public static readonly VectorIcon Binoculars = new(
        "O6.5 16 4 O17.5 16 4 M2.7 14.5 6 5 9.5 5 10.5 16 M21.3 14.5 18 5 14.5 5 13.5 16 M10.3 11 13.7 11");
    /// <summary>
    /// The sill is broken around the wheels. The front one at x 7 with radius 2.3 covers 4.7 to
    /// 9.3, so the line stops at 4.5 and goes on from 9.5. A wheel that is moved or enlarged needs
    /// new gaps.
    /// </summary>
    public static readonly VectorIcon Car = new(
        "M4.5 16.5 2 16.5 2 12 5 11 7.5 6.5 15 6.5 18 11 22 12.5 22 16.5 19.5 16.5 M9.5 16.5 14.5 16.5 O7 16.5 2.3 O17 16.5 2.3 "
        + "M5 11 18 11");
    public static readonly VectorIcon Truck = new(
        "M4.5 17 2 17 2 5 14 5 14 17 9.5 17 M14 9 19 9 22 13 22 17 20.5 17 O7 17.5 2.3 O17.8 17.5 2.3");
    public static readonly VectorIcon Motorbike = new("O5 16 3.3 O19 16 3.3 M19 16 15.5 6 13 6 M5 16 11.5 16 16.5 9.5 12 9.5 10 11 3.5 10");
    /// <summary>
    /// The track's corner radius of 3.25 is half its height of 6.5, which makes the ends fully
    /// round. The three lone points are the wheels and sit on its middle line, 14 + 3.25 = 17.25.
    /// </summary>
    public static readonly VectorIcon Tank = new("R2 14 20 6.5 3.25 M6 14 7.5 8 14 8 16 14 M15 10 22.5 8.5 M7 17.25 M12 17.25 M17 17.25");
    public static readonly VectorIcon Helicopter = new(
        "M6 4 22 4 M14 4 14 8 M2 8 3 11.5 9 12.5 Q10 16.5 14 16.5 H19 C23 16.5 21 8 14 8 Q11 8 9.5 10.5 L3 10.5 M10 20.5 21 20.5 "
        + "M13 16.5 13 20.5 M18 16.5 18 20.5");
    /// <summary>
    /// The outline mirrors itself about x 12, so a wing tip at 22 14 needs its partner at 2 14.
    /// </summary>
    public static readonly VectorIcon Plane = new(
        "M12 2 Q14 3 14 9 L22 14 22 16 14 14 13.5 18.5 16 21.5 12 20.5 8 21.5 10.5 18.5 10 14 2 16 2 14 10 9 Q10 3 12 2");
    /// <summary>
    /// The spokes are 120 degrees apart and end on the inner ring of radius 5. The right one is at
    /// 30 degrees: 12 + 4.3 = 16.3 and 12 + 2.5 = 14.5.
    /// </summary>
    public static readonly VectorIcon Wheel = new("O12 12 9.5 O12 12 5 M12 7 12 12 16.3 14.5 M12 12 7.7 14.5");
    public static readonly VectorIcon Steering = new("O12 12 9.5 O12 12.5 2.3 M2.7 10.5 9.7 12 M21.3 10.5 14.3 12 M12 15 12 21.5");
    public static readonly VectorIcon Seat = new("M5 3 8.5 3 11 14 19 14 Q21.5 16 19 18 H8 Z M9 21.5 18 21.5");
    public static readonly VectorIcon Engine = new(
        "M6 9 8 7 15 7 17 10 21.5 10 21.5 18 10 18 8 16 6 16 Z M2.5 9.5 2.5 16 M2.5 12.5 6 12.5 M8.5 3.5 14.5 3.5 M11.5 3.5 11.5 7");
    /// <summary>
    /// Some control points, such as 17 -1 and -1.5 14, lie outside the square. They only pull the
    /// curve towards them, and the blades themselves stay inside.
    /// </summary>
    public static readonly VectorIcon Propeller = new(
        "O12 12 1.8 M12 10 C5 2 17 -1 13.3 10.3 M13.7 13 C24 11 20.5 23 12.8 14 M10.3 13 C7 23 -1.5 14 10 11.7");
    /// <summary>
    /// The dial runs from 140 to 400, which is 360 + 40. It sweeps 260 degrees over the top and
    /// leaves an even gap at the bottom.
    /// </summary>
    public static readonly VectorIcon Gauge = new("A12 13.5 9.5 140 400 M12 14 16.5 9", "O12 14 2");
    /// <summary>
    /// The hose's bend goes from 180 down to 0 and so hangs below its ends at 17 17 and 21 17,
    /// before V9 takes it up to the nozzle.
    /// </summary>
    public static readonly VectorIcon Fuel = new(
        "M4 21 4 3 14 3 14 21 M2.5 21 15.5 21 M4 10 14 10 M14 13 17 13 17 17 J19 17 2 180 0 V9 L18 6");
    /// <summary>
    /// The outer arcs lie evenly about 180 on the left and 0 on the right. The last move has no
    /// line and gives the dot below the stroke.
    /// </summary>
    public static readonly VectorIcon Brake = new("O12 12 6.5 A12 12 10.3 140 220 A12 12 10.3 -40 40 M12 9 12 12.3 M12 15.2");
    public static readonly VectorIcon Horn = new(
        "M3 10 7 10 Q13 10 16 5 V19 Q13 14 7 14 H3 Z M20 12 22.5 12 M19.5 8 21.5 6.5 M19.5 16 21.5 17.5");
    public static readonly VectorIcon Siren = new("M7 17 7 13 J12 13 5 180 360 V17 R4 17 16 4 1 M12 2 12 4 M4 5.5 5.5 7 M20 5.5 18.5 7");
    public static readonly VectorIcon Door = new("M6 21 6 3 18 3 18 21 M3 21 21 21", "O14.5 12.5 1.3");
    public static readonly VectorIcon Building = new(
        "M4 21 4 3 15 3 15 21 M15 10 20 10 20 21 M2 21 22 21 M8 7.5 11 7.5 M8 11.5 11 11.5 M8 15.5 11 15.5");
    /// <summary>
    /// The upright joints are shifted from one row to the next, at 12, then 7.5 and 16.5, then 12
    /// again, which is what makes the lines look like bricks.
    /// </summary>
    public static readonly VectorIcon Wall = new(
        "R2.5 4.5 19 15 1 M2.5 9.5 21.5 9.5 M2.5 14.5 21.5 14.5 M12 4.5 12 9.5 M7.5 9.5 7.5 14.5 M16.5 9.5 16.5 14.5 M12 14.5 12 19.5");
    /// <summary>
    /// The right post is the left one moved 10 to the right. The rails are drawn in pieces between
    /// the posts so that they do not cross them.
    /// </summary>
    public static readonly VectorIcon Fence = new(
        "M4.5 21 4.5 6 7 3 9.5 6 9.5 21 Z M14.5 21 14.5 6 17 3 19.5 6 19.5 21 Z M9.5 10 14.5 10 M9.5 16 14.5 16 M2 10 4.5 10 "
        + "M2 16 4.5 16 M19.5 10 22 10 M19.5 16 22 16");
    public static readonly VectorIcon Road = new("M3 21 8 3 M21 21 16 3 M12 4 12 6 M12 10.5 12 13 M12 17.5 12 21");
    public static readonly VectorIcon Tree = new("M12 2 17.5 9.5 15 9.5 20 17 4 17 9 9.5 6.5 9.5 Z M12 17 12 22");
    public static readonly VectorIcon Mountain = new("M2 20 9.5 5 14 14 16.5 10.5 22 20 Z");
    public static readonly VectorIcon Crate = new("R3 3 18 18 1.5 M3 7.5 21 7.5 M3 16.5 21 16.5 M6 16.5 18 7.5");
    public static readonly VectorIcon Barrel = new("M6.5 3 17.5 3 Q21.5 12 17.5 21 H6.5 Q2.5 12 6.5 3 M5 9 19 9 M5 15 19 15");
    public static readonly VectorIcon Chair = new("M7 13 7 3 17 3 17 13 R5 13 14 3.5 1 M7 16.5 7 21.5 M17 16.5 17 21.5 M7 7.5 17 7.5");
    /// <summary>
    /// The solid patch is in the middle, and five seams run from near its corners out to the rim,
    /// the top one starting on the rim at 12 2.5.
    /// </summary>
    public static readonly VectorIcon Ball = new(
        "O12 12 9.5 M12 2.5 12 8 M3 9.5 8 11 M21 9.5 16 11 M6.5 19.5 9.5 15.5 M17.5 19.5 14.5 15.5",
        "M12 7 17 10.7 15 16.3 9 16.3 7 10.7");
}
