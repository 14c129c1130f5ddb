/*
 * Builds a snowman's head that rolls along and sprays snow, and a tail whose knots form whole
 * snowmen. In Make, the face, arms and scarf are children of the ball, so the single RotateHead
 * component turns them together. The spray serves twice: as an effect of its own and as the source
 * of the material given to SnowballHead. Build and BuildThumb run Make separately.
 */
namespace Segno.Game;

/// <summary>The head of a snowman, which leaves another snowman behind at each turn.</summary>
internal static class SnowballLook
{
    private const string Shade = "9CC7EE";
    private const string Scarf = "E5384F";
    private const string Coal = "2B2F3A";

    // The diameter of the ball. The speed of its rotation, `Roll`, is derived from it.
    private const float Size = 1.36f;
    /// <summary>
    /// A rolling ball turns by distance over radius, and 2 / Size is one over the radius. A larger
    /// Size therefore gives a slower roll.
    /// </summary>
    private const float Roll = 60 * 2 * Maths.Degrees / Size;

    /// <summary>
    /// The knot stacks two balls at -0.1 and 0.7, with the scarf at 0.42 where they overlap. Paint
    /// 3, Coal, makes the brim and the crown of the hat.
    /// </summary>
    public static SkinTail Tail() => new SkinTail(Shade, Scarf, Coal).Rail(0, 0, 0.86f, 0.42f).Rail(1, 0.5f, 0.16f, 0.54f, "Cylinder 8")
        .Knot(0, "Sphere 10", new(0, -0.1f, 0), new(1.3f, 1.1f, 1.3f)).Knot(0, "Sphere 10", new(0, 0.7f, 0), new(0.84f))
        .Knot(2, "Torus 14", new(0, 0.42f, 0), new(0.96f, 1, 0.96f))
        .Knot(3, "Cylinder 12", new(0, 1.06f, 0), new(0.86f, 0.08f, 0.86f))
        .Knot(3, "Cylinder 12", new(0, 1.28f, 0), new(0.56f, 0.42f, 0.56f));

    [Template("Heads/Snowball")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/SnowballThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<SnowballHead> Make()
    {
        var head = new HeadBuilder<SnowballHead>("Snowball");
        var (coal, twig) = (HeadPaint.Matte(Coal), HeadPaint.Matte("7A4A2A"));
        // The centre sits at 0.18, so the underside touches -0.5, the same ground level as the
        // foot of the tail bars.
        var ball = head.Body.Part("Ball", new(0, Size / 2 - 0.5f, 0));
        ball.Add<RotateHead>(roll => roll.rotateSpeed = Roll);
        ball.Solid("Sphere 14", default, new(Size), HeadPaint.Matte("F7FCFF"));
        ball.Solid("Cone 8", new(0, 0, Size / 2 + 0.22f), new(0.3f, 0.66f, 0.3f), HeadPaint.Matte("FF7A1F"), new(90, 0, 0));
        foreach (var side in (int[])[-1, 1])
        {
            ball.Solid("Sphere 6", new(side * 0.24f, 0.26f, 0.56f), new(0.2f), coal);
            ball.Solid("Cylinder 6", new(side * 0.8f, 0.1f, 0), new(0.09f, 0.5f, 0.09f), twig, new(0, 0, side * 80));
        }

        // Five coals form a smile: the middle one is at -0.24 and the outer two, at i = -2 and 2,
        // are at -0.12.
        for (var i = -2; i <= 2; i++) ball.Solid("Sphere 6", new(i * 0.13f, -0.24f + i * i * 0.03f, 0.6f), new(0.11f), coal);
        ball.Solid("Torus 16", new(0, 0.02f, 0), new(Size + 0.14f, 0.7f, Size + 0.14f), HeadPaint.Matte(Scarf), new(0, 0, 90));

        var spray = head.Strew(2.4f, 0.8f, 0.34f).From(new(0, -0.2f, -0.4f), new(1.3f, 0.2f, 0)).Shows("Sphere 6", "FFFFFF", Shade);
        (spray.StartSpeed, spray.Gravity) = (new(1, 3.4f), 9);
        head.Head.particleMat = spray.SharedMaterial;
        head.Burst(head.Head.OnKilled, 18, 0.9f, 0.5f).Shows("Sphere 6", "FFFFFF", Shade);
        return head;
    }
}
