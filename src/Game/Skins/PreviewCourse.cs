namespace Segno.Game;

/// <summary>A path below the line in the preview of a skin. Low hills in the colours of the focused level surround the path.</summary>
public sealed class PreviewCourse : Component
{
    private const float Width = 3.2f;
    private const float Thickness = 1.4f;

    // The distance from the centre of the line to the upper side of the path.
    private const float Below = 0.5f;

    // The average distance from the centre of the line down to the hills.
    private const float Depth = 6;

    // The path begins at most `Behind` corners behind the line and ends at most `Ahead` corners ahead of the line.
    private const int Behind = 4;
    private const int Ahead = 5;

    private readonly List<Vector3> passed = [];
    private readonly List<Transform> pieces = [];
    private readonly List<Transform> mountains = [];
    private readonly List<Transform> trees = [];
    private readonly List<Transform> lanterns = [];
    private readonly List<Transform> diamonds = [];
    private LinePreviewCharacter line = null!;

    // Counts the points that were added to `passed` in this run. The count gives each mountain and each tree a constant size.
    private int count;

    /// <summary>The colour in which distant parts of the course disappear.</summary>
    public Color Haze { get; private set; }

    internal static PreviewCourse Add(LinePreviewCharacter line) =>
        new SceneObject("Course", line.SceneObject.Parent).Add<PreviewCourse>(course =>
        {
            course.line = line;
            var look = Palette.Current;
            course.Haze = Color.Lerp(look.Sky, look.Horizon, 0.6f);
            var path = Paint(Color.Lerp(look.Sky, look.Horizon, 0.45f), 1.7f);
            var stone = Paint(Color.Lerp(look.Sky, look.Horizon, 0.8f), 1.2f);
            var wood = Paint(Color.Lerp(look.Sky, look.Horizon, 0.4f), 1.2f);
            var gem = Paint(Style.Diamond, 1.2f);
            for (var i = 0; i < Behind + Ahead; i++)
            {
                course.pieces.Add(course.SceneObject.Solid("Cube", default, Vector3.One, path).Transform);
                course.mountains.Add(course.SceneObject.Solid("Star 7", default, Vector3.One, stone).Transform);
                course.trees.Add(course.SceneObject.Solid("Star 6", default, Vector3.One, wood).Transform);
                course.lanterns.Add(AddLantern(course.SceneObject, look.Accent).Transform);
                course.diamonds.Add(course.SceneObject.Solid("Crystal 6", default, new(0.9f, 1.3f, 0.9f), gem).Transform);
            }

            PreviewHills.Add(course.SceneObject, line.HeroObject.Transform, Depth, Paint(Color.Lerp(look.Ground, look.Sky, 0.9f), 1.1f));
        });

    // Hides the tiles of the floor, because the path replaces them.
    protected override void OnEnable() => SetFloor(false);

    protected override void OnDisable() => SetFloor(true);

    protected override void Awake()
    {
        Listen(line.ChangedDirection, Pass);
        Listen(line.OnPreveivCharacterStarted, Begin);
        Begin();
    }

    protected override void LateUpdate()
    {
        Vector3[] corners = [.. passed, .. line.NextCorners(Ahead)];
        for (var i = 0; i < pieces.Count; i++)
        {
            var isThere = i + 1 < corners.Length;
            foreach (var part in (Transform[])[pieces[i], mountains[i], trees[i], lanterns[i], diamonds[i]]) part.SceneObject.IsActive = isThere;
            if (!isThere) continue;
            var (from, way) = (corners[i], corners[i + 1] - corners[i]);
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
            pieces[i].Position = from + way / 2 - new Vector3(0, Below + Thickness / 2, 0);
            pieces[i].LocalRotation = turn;
            pieces[i].LocalScale = new(Width, Thickness, way.Length() + Width);
            var (number, ahead) = (count - passed.Count + i, Vector3.Normalize(way));
            // The direction in which the path continues after the corner.
            var aside = new Vector3(-ahead.X, 0, ahead.Z);
            Raise(mountains[i], corners[i + 1] + ahead * 5.5f, new(6 + number * 7 % 5 * 0.5f, 6.5f + number * 7 % 5 * 0.6f), number);
            Raise(trees[i], corners[i + 1] + ahead * 4 - aside * 4.5f, new(3 + number % 3 * 0.4f, 4.5f + number % 3 * 0.5f), number);
            lanterns[i].Position = corners[i + 1] + ahead * 2.6f + aside * 1.8f - new Vector3(0, 1.2f, 0);
            diamonds[i].Position = from + way / 2 + new Vector3(0, 0.5f, 0);
            // Shows a diamond only on a long piece of the path, and only until the line has passed the diamond.
            diamonds[i].SceneObject.IsActive = i >= passed.Count - 1 && way.Length() > 2 * Width
                && Vector3.Dot(diamonds[i].Position - line.HeroObject.Transform.Position, way) > 0;
        }
    }

    private void SetFloor(bool isVisible) => SceneObject.Parent!.Find<PreviewFloor>(includeInactive: true)?.SceneObject.SetActive(isVisible);

    private static Material Paint(Color color, float brightness) =>
        new(Shaders.Diffuse) { Color = new(color.R * brightness, color.G * brightness, color.B * brightness) };

    private static SceneObject AddLantern(SceneObject course, Color color)
    {
        var lantern = course.Part("Lantern", default);
        lantern.Solid("Crystal 4", default, new(0.5f, 0.9f, 0.5f), new(Shaders.Unlit) { Color = Color.Lerp(color, Color.White, 0.4f) });
        lantern.Part("Glow", default, PreviewStage.EyeAngles).Add<SpriteRenderer>(glow =>
            (glow.Sprite, glow.Color) = (Resources.Load<Sprite>("pictures/glow"), color.WithAlpha(0.5f)));
        return lantern;
    }

    // Places a mountain or a tree on the hills. `size` is its width and its height.
    private static void Raise(Transform mountain, Vector3 place, Vector2 size, int number)
    {
        mountain.Position = place + new Vector3(0, size.Y / 2 - Depth, 0);
        mountain.LocalScale = new(size.X, size.Y, size.X);
        mountain.LocalEulerAngles = new(0, number * 50, 0);
    }

    private void Begin()
    {
        passed.Clear();
        count = 1;
        // Begins the path a little behind the line, so that the line does not stand at the end of the path.
        passed.Add(line.HeroObject.Transform.Position - 12 * LineTail.WayOf(line.direction));
    }

    private void Pass()
    {
        passed.Add(line.HeroObject.Transform.Position);
        count++;
        if (passed.Count > Behind) passed.RemoveAt(0);
    }
}
