namespace Segno.Game;

/// <summary>Builds small 3D models in the interface, which are seen diagonally from above.</summary>
internal static partial class Diorama
{
    /// <summary>How far one unit along the x or z axis of a model leads on the screen, horizontally and vertically.</summary>
    public static readonly Vector2 Step = new(0.7071f, 0.3747f);

    /// <summary>How much farther from the viewer a point on the ground is, for each unit that it appears higher on the screen.</summary>
    public const float DepthOfHeight = 1.6f;

    // The factor that makes colours brighter, because the light of the interface is weaker than the light of a level.
    private const float Brightness = 1.2f;
    private const float Tilt = -32;
    private const float Turn = 45;

    private static readonly Dictionary<(string Color, string Shader), Material> Paints = [];

    /// <summary>Adds an empty model. Its origin is the parent's pivot.</summary>
    /// <param name="parent">An object of the interface.</param>
    /// <param name="unit">The length of a unit of the model, in units of the interface.</param>
    /// <param name="depth">The distance of the model behind the parent. Models that overlap on the screen need different distances.</param>
    public static SceneObject AddDiorama(this SceneObject parent, float unit, float depth = 0)
    {
        var view = new SceneObject("Diorama", parent);
        view.Transform.LocalPosition = new(0, 0, depth);
        view.Transform.LocalScale = new(unit);
        view.Transform.LocalEulerAngles = new(Tilt, 0, 0);
        return view.Part("Turned", default, new(0, Turn, 0));
    }

    /// <summary>Returns where a point of a model appears on the screen, in units of the model.</summary>
    public static Vector2 OnScreen(Vector3 point) =>
        new((point.X + point.Z) * Step.X, (point.Z - point.X) * Step.Y + point.Y * MathF.Cos(Tilt * Maths.Radians));

    /// <summary>Adds a part that faces the viewer. The part's content has sizes in units of the interface.</summary>
    /// <param name="model">The parent of the new part: the model from <see cref="AddDiorama"/>, or a part of it without a rotation of its own.</param>
    /// <param name="unit">The length of a unit of the model, in units of the interface.</param>
    public static SceneObject FacingViewer(SceneObject model, float unit)
    {
        var part = model.Part("Turned", default, new(0, -Turn, 0)).Part("Facing", default, new(-Tilt, 0, 0));
        part.Transform.LocalScale = new(1 / unit);
        return part;
    }

    /// <summary>Returns the material of a colour, which is lit unless `shader` is <see cref="Shaders.Unlit"/>.</summary>
    public static Material Paint(string color, string shader = Shaders.Diffuse)
    {
        if (!Paints.TryGetValue((color, shader), out var paint))
            Paints[(color, shader)] = paint = new(shader) { Color = shader == Shaders.Diffuse ? Lit(Palette.Read(color)) : Palette.Read(color) };
        return paint;
    }

    /// <summary>Returns the colour that a lit material needs, so that its upper side appears in `color`.</summary>
    public static Color Lit(Color color) => new(color.R * Brightness, color.G * Brightness, color.B * Brightness);

    public static SceneObject Add(this SceneObject model, string shape, string color, Vector3 place, Vector3 size, Vector3 turn = default) =>
        model.Solid(shape, place, size, Paint(color), turn);

    /// <summary>Adds a box. `place` is the middle of its lower side.</summary>
    public static SceneObject AddBrick(this SceneObject model, string color, Vector3 place, Vector3 size) =>
        model.Add("Cube", color, place + new Vector3(0, size.Y / 2, 0), size);
}
