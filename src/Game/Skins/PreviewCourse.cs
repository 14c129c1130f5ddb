namespace Segno.Game;

/// <summary>A path below the preview line, with diamonds on it and mountains at its corners, in the colours of the level in focus.</summary>
public sealed class PreviewCourse : Component
{
    private const float Width = 3.2f;
    private const float Thickness = 1.4f;

    // The distance from the centre of the line to the upper side of the path.
    private const float Below = 0.5f;

    // The number of corners behind and ahead of the line between which the path is visible.
    private const int Behind = 4;
    private const int Ahead = 5;

    private readonly List<Vector3> passed = [];
    private readonly List<Transform> pieces = [];
    private readonly List<Transform> mountains = [];
    private readonly List<Transform> hills = [];
    private readonly List<Transform> diamonds = [];
    private LinePreviewCharacter line = null!;

    // The number of corners that the line has passed in this run. Each corner keeps the size of its mountain.
    private int count;

    internal static PreviewCourse Add(LinePreviewCharacter line) =>
        new SceneObject("Course", line.SceneObject.Parent).Add<PreviewCourse>(course =>
        {
            course.line = line;
            var look = Palette.Current;
            var path = Paint(Color.Lerp(look.Sky, look.Horizon, 0.35f), 1.5f);
            var stone = Paint(Color.Lerp(look.Sky, look.Horizon, 0.7f), 1.2f);
            var gem = Paint(Style.Diamond, 1.2f);
            for (var i = 0; i < Behind + Ahead; i++)
            {
                course.pieces.Add(course.SceneObject.Solid("Cube", default, Vector3.One, path).Transform);
                course.mountains.Add(course.SceneObject.Solid("Cone 5", default, Vector3.One, stone).Transform);
                course.hills.Add(course.SceneObject.Solid("Cone 4", default, Vector3.One, stone).Transform);
                course.diamonds.Add(course.SceneObject.Solid("Crystal 6", default, new(0.9f, 1.3f, 0.9f), gem).Transform);
            }
        });

    // The path replaces the tiles of the floor.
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
            foreach (var part in (Transform[])[pieces[i], mountains[i], hills[i], diamonds[i]]) part.SceneObject.IsActive = isThere;
            if (!isThere) continue;
            var (from, way) = (corners[i], corners[i + 1] - corners[i]);
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
            pieces[i].Position = from + way / 2 - new Vector3(0, Below + Thickness / 2, 0);
            pieces[i].LocalRotation = turn;
            pieces[i].LocalScale = new(Width, Thickness, way.Length() + Width);
            var (number, ahead) = (count - passed.Count + i, Vector3.Normalize(way));
            Raise(mountains[i], corners[i + 1], ahead, 3.6f + number * 7 % 5 * 0.7f, number);
            Raise(hills[i], corners[i + 1] - ahead * 3 + new Vector3(-ahead.X, 0, ahead.Z) * 2, ahead, 2 + number % 3 * 0.5f, number);
            diamonds[i].Position = from + way / 2 + new Vector3(0, 0.5f, 0);
            // The line collects the diamonds that it passes.
            diamonds[i].SceneObject.IsActive = i >= passed.Count - 1 && way.Length() > 2 * Width
                && Vector3.Dot(diamonds[i].Position - line.HeroObject.Transform.Position, way) > 0;
        }
    }

    private void SetFloor(bool isVisible) => SceneObject.Parent!.Find<PreviewFloor>(includeInactive: true)?.SceneObject.SetActive(isVisible);

    private static Material Paint(Color color, float brightness) =>
        new(Shaders.Diffuse) { Color = new(color.R * brightness, color.G * brightness, color.B * brightness) };

    // Places a mountain behind a corner, where the path would go on without the turn.
    private static void Raise(Transform mountain, Vector3 corner, Vector3 ahead, float size, int number)
    {
        mountain.Position = corner + ahead * (Width / 2 + size * 0.75f) + new Vector3(0, size * 0.4f - Below - Thickness, 0);
        mountain.LocalScale = new(size, size * 1.1f, size);
        mountain.LocalEulerAngles = new(0, number * 50, 0);
    }

    // The path begins behind the start of the line.
    private void Begin()
    {
        passed.Clear();
        count = 1;
        passed.Add(line.HeroObject.Transform.Position - 12 * LineTail.WayOf(line.direction));
    }

    private void Pass()
    {
        passed.Add(line.HeroObject.Transform.Position);
        count++;
        if (passed.Count > Behind) passed.RemoveAt(0);
    }
}
