/*
 * Builds a head of three snow-capped peaks, with trees strewn behind it and crystals thrown up
 * when it touches the background. Make places the peaks through its local function AddPeak and
 * takes the tree particle from Tree, which joins two cones into one mesh. Build and BuildThumb
 * share Make, and Tail repeats the rock and wood colours.
 */
namespace Segno.Game;

/// <summary>A moving mountain: woods grow behind it, and stones fall off when it lands.</summary>
internal static class MountainsLook
{
    private const string Rock = "5B6F95";
    private const string Wood = "2F9E62";

    public static SkinTail Tail() => new SkinTail(Rock, Wood).Rail(0, 0, 0.74f, 0.5f).Rail(1, 0.46f, 0.2f, 0.36f)
        .Knot(1, "Cone 5", new(0, 0, 0), new(1.3f, 1, 1.3f)).Knot(0, "Cone 5", new(0, 0.26f, 0), new(0.7f, 0.54f, 0.7f));

    [Template("Heads/Mountains")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/MountainsThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<RockLineHead> Make()
    {
        var head = new HeadBuilder<RockLineHead>("Mountains");
        var (rock, dark, snow) = (HeadPaint.Matte(Rock), HeadPaint.Matte("46577A"), HeadPaint.Matte("FFFFFF"));
        AddPeak(new(0, -0.5f, 0), 1.5f, 1.7f, 10, rock);
        AddPeak(new(-0.56f, -0.5f, 0.3f), 0.95f, 1.05f, 40, dark);
        AddPeak(new(0.54f, -0.5f, -0.3f), 1, 1.2f, 70, dark);
        head.Strew(0.9f, 2.6f, 0.95f).From(new(0, 0, -0.9f), new(0.8f, 0, 0)).Shows(Tree(), Wood, "57C07A").Standing().Growing();
        head.Burst(head.Head.OnBackgroundTouched, 10, 0.7f, 0.34f).Shows("Crystal 5", Rock, "FFFFFF");
        return head;

        // Takes the foot of the peak and raises the cone by half its height, so the base rests on
        // that point.
        void AddPeak(Vector3 foot, float width, float height, float turn, Material paint)
        {
            const float snowLine = 0.55f;
            head.Body.Solid("Cone 5", foot + new Vector3(0, height / 2, 0), new(width, height, width), paint, new(0, turn, 0));
            // The cap covers 0.48 of the height. For the 1.7 high peak it is about 0.82 tall and
            // its tip ends 0.03 above the rock. The factor 1.12 makes it wider than the rock
            // beneath, and the shared turn lines up the five sides, so no rock pokes through.
            var cap = 1 - snowLine + 0.03f;
            head.Body.Solid("Cone 5", foot + new Vector3(0, height * (1 - cap / 2) + 0.03f, 0),
                new(width * cap * 1.12f, height * cap, width * cap * 1.12f), snow, new(0, turn, 0));
        }
    }

    /// <summary>
    /// The lower cone spans 0 to 0.7 and the upper one 0.45 to 1.05, so they overlap and the foot
    /// stays at zero.
    /// </summary>
    private static Mesh Tree() => Mesh.Join([
        (Mesh.Shape("Cone 6"), Matrix4x4.CreateScale(0.62f, 0.7f, 0.62f) * Matrix4x4.CreateTranslation(0, 0.35f, 0)),
        (Mesh.Shape("Cone 6"), Matrix4x4.CreateScale(0.44f, 0.6f, 0.44f) * Matrix4x4.CreateTranslation(0, 0.75f, 0)),
    ]);
}
