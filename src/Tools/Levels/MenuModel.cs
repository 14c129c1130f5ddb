using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Builds the small model that floats in the menu for a level. Most models are about five units wide and deep around the origin, with the ground at
/// height 0. The corner towards the viewer has the highest x and the lowest z.
/// </summary>
public sealed class MenuModel
{
    private readonly Dictionary<(string Color, string Shader), Material> paints = [];

    private MenuModel(string level)
    {
        Root = World.Build("LevelThumbs/Stage")!;
        Root.Name = level;
        Parts = Root.Child("PARENT")!.Child("Passing")!.Child("Turned")!;
    }

    /// <summary>Builds the model that the menu shows for a level. Needs a running <see cref="EngineHost"/>.</summary>
    public static SceneObject Build(LevelSheet sheet)
    {
        var model = new MenuModel(sheet.Name);
        sheet.Model!(model);
        return model.Root;
    }

    /// <summary>The root of the model. Its <see cref="LevelPreviewObject"/> reports when the level is selected.</summary>
    public SceneObject Root { get; }

    /// <summary>The parent of all parts.</summary>
    public SceneObject Parts { get; }

    /// <summary>Adds a solid of one of the engine's simple shapes.</summary>
    public SceneObject Add(string shape, string color, Vector3 place, Vector3 size, Vector3 angles = default) => Add(shape, Paint(color), place, size, angles);

    public SceneObject Add(string shape, Material material, Vector3 place, Vector3 size, Vector3 angles = default) =>
        Parts.Solid(shape, place, size, material, angles);

    /// <summary>Returns a material with this colour. With <see cref="Shaders.Unlit"/>, the colour is equally bright on all sides.</summary>
    public Material Paint(string color, string shader = Shaders.Diffuse)
    {
        if (!paints.TryGetValue((color, shader), out var paint)) paints[(color, shader)] = paint = new(shader, color) { Color = Palette.Read(color) };
        return paint;
    }

    /// <summary>Adds a path on the ground, and a line that runs along the path while the level is selected.</summary>
    public void AddWay(string color, params ReadOnlySpan<Vector3> corners) => AddNarrowWay(color, 0.7f, 0.34f, corners);

    public void AddNarrowWay(string color, float width, float lineWidth, params ReadOnlySpan<Vector3> corners)
    {
        for (var i = 1; i < corners.Length; i++) AddStretch(color, corners[i - 1], corners[i], width);
        new MenuLine(Parts, Paint("#FFFFFF"), lineWidth).Lay(Root.Get<LevelPreviewObject>()!, corners);
    }

    /// <summary>Makes the dancers jump in turn, one at each tap of the song that the menu plays. Dancers of a locked level stand still.</summary>
    public void Dance(float height, params ReadOnlySpan<SceneObject> dancers)
    {
        var row = Parts.Part("Dancers", default);
        foreach (var dancer in dancers) dancer.SetParent(row);
        row.AddJumps(height);
        Follow(row);
    }

    /// <summary>
    /// Makes the animations in `row` start one after another, one at each tap of the song that the menu plays. They do not start if the level is locked.
    /// </summary>
    public void Follow(SceneObject row)
    {
        var turns = row.Add<LevelTimeAnim>(turns => (turns.inSequence, turns.animParent) = (true, row.Transform));
        row.Add<LevelTimeAnimHelper>(taps => taps.activeLevel = Enum.Parse<LevelInAppName>(Root.Name)).actionEvent.Wire(turns, nameof(turns.Action));
    }

    private void AddStretch(string color, Vector3 from, Vector3 to, float width)
    {
        const float height = 0.1f;
        var way = Vector3.Abs(to - from);
        Add("Cube", color, (from + to) / 2 + new Vector3(0, height / 2, 0), new(way.X + width, height, way.Z + width));
    }
}
