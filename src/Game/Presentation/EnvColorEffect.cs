/*
 * Gives callers one place to ask for a change of colours, reached through a static accessor that
 * may be null, and carries the light, materials and signal that a scene supplies.
 */
namespace Segno.Game;

/// <summary>Shows colour sets; the only way to change the colours of the surroundings.</summary>
public sealed class EnvColorEffect : Component
{
    [Authored] public Signal colorSetChanged { get; set; } = new();
    [Authored] public Light? MainLight;
    [Authored] public List<Material> EnvMaterials = [];
    [Authored] public float initShadowDistance;

    public static EnvColorEffect? INSTANCE => SceneSingleton<EnvColorEffect>.Instance;

    /// <summary>The one shown last.</summary>
    public ColorSet? CurrentColorSet => throw new NotImplementedException();

    public void Show(ColorSetEditor? colorSetEditor, float duration, float timePosition) => throw new NotImplementedException();
    public void Show(ColorSet? colorSet, float duration, float timePosition) => throw new NotImplementedException();
    public void ShowMenuColors(ColorSetEditor? colorSetEditor, float duration) => throw new NotImplementedException();
    public void ShowMenuColors(ColorSet? colorSet, float duration) => throw new NotImplementedException();
    public Color GetColor(string materialName) => throw new NotImplementedException();
    /// <summary>
    /// Subtracts each channel from 1: (0.2, 0.5, 1) becomes (0.8, 0.5, 0), and a second call leads
    /// back, apart from rounding. Alpha is not passed on, and a channel above 1 goes negative in
    /// the subtraction.
    /// </summary>
    public static Color InvertColor(Color color) => new(1 - color.R, 1 - color.G, 1 - color.B);
    public static Color ColorFromString(string str) => throw new NotImplementedException();
}
