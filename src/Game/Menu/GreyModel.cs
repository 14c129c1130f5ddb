namespace Segno.Game;

/// <summary>Shows models in grey, for example those of locked levels.</summary>
internal static class GreyModel
{
    private const string Emission = "_EmissionColor";

    // The brightness of a black part of the model after its colour is replaced by grey.
    private const float Darkest = 0.5f;
    private const float Brightest = 1.05f;

    /// <summary>Makes the model grey permanently, and hides its sprites, such as the glow of lamps.</summary>
    /// <param name="model">The root of the model.</param>
    /// <param name="strength">0 keeps the colours, 1 replaces them completely.</param>
    public static void Drain(this SceneObject model, float strength = 1)
    {
        foreach (var renderer in model.FindAll<MeshRenderer>(includeInactive: true))
        {
            var grey = renderer.SharedMaterial.Copy();
            grey.Color = Drain(grey.Color, strength);
            if (grey.Has(Emission)) grey.SetColor(Emission, Drain(grey.GetColor(Emission), strength));
            if (renderer.OwnColor is { } own) renderer.OwnColor = Drain(own, strength);
            renderer.SharedMaterial = grey;
        }

        foreach (var glow in model.FindAll<SpriteRenderer>(includeInactive: true)) glow.IsEnabled = false;
    }

    private static Color Drain(Color color, float strength)
    {
        var light = Maths.Lerp(Darkest, Brightest, 0.3f * color.R + 0.59f * color.G + 0.11f * color.B);
        return Color.Lerp(color, new(0.94f * light, 0.96f * light, light, color.A), strength);
    }
}
