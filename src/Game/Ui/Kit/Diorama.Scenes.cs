namespace Segno.Game;

// The parts of the small scenes on cards.
internal static partial class Diorama
{
    private const string Road = "#6074A6";
    private const float RoadHeight = 0.25f;
    private const float LineWidth = 0.5f;

    /// <summary>
    /// Adds an empty model for a scene to the large area of a card. Its origin lies `lower` units below the middle of the area and `aside` units to the
    /// right of it.
    /// </summary>
    public static SceneObject AddScene(this SceneObject stage, float unit, float lower = 0, float aside = 0)
    {
        var model = stage.AddDiorama(unit, 600);
        model.Parent!.Transform.LocalPosition += new Vector3(aside, -lower, 0);
        return model;
    }

    /// <summary>Adds an island in the colours of the menu. `middle` is the middle of its upper side, which is `size` units wide and long.</summary>
    public static void AddIsland(this SceneObject model, Vector3 middle, Vector2 size)
    {
        var look = Palette.Current;
        Add(0.35f, 0.7f, 0, Color.Lerp(look.Sky, look.Horizon, 0.7f));
        Add(0.85f, 0.4f, 0.4f, look.Sky);

        void Add(float lower, float height, float inset, Color color) =>
            model.Solid("Cube", middle - new Vector3(0, lower, 0), new(size.X - inset, height, size.Y - inset), new(Shaders.Diffuse) { Color = Lit(color) });
    }

    /// <summary>Adds a straight road. Its upper side lies at the height of `middle`.</summary>
    public static void AddRoad(this SceneObject model, Vector3 middle, Vector2 size) =>
        model.AddBrick(Road, middle - new Vector3(0, RoadHeight, 0), new(size.X, RoadHeight + 0.02f, size.Y));

    /// <summary>Adds a straight part of a line that runs from `from` to `to`, along the x or z axis.</summary>
    public static void AddLine(this SceneObject model, Vector3 from, Vector3 to, string color = "#FFFFFF") =>
        model.AddBrick(color, (from + to) / 2, Vector3.Abs(to - from) + new Vector3(LineWidth));
}
