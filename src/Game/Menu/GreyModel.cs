namespace Segno.Game;

/// <summary>Models without their colours, for what the player has still to win.</summary>
internal static class GreyModel
{
    private const string Emission = "_EmissionColor";

    // Of the brightness that the colours had.
    private const float Light = 0.7f;

    /// <summary>Shows the model in greys, for good.</summary>
    public static void Drain(this SceneObject model)
    {
        foreach (var renderer in model.FindAll<MeshRenderer>(includeInactive: true))
        {
            var grey = renderer.SharedMaterial.Copy();
            grey.Color = Drain(grey.Color);
            if (grey.Has(Emission)) grey.SetColor(Emission, Drain(grey.GetColor(Emission)));
            if (renderer.OwnColor is { } own) renderer.OwnColor = Drain(own);
            renderer.SharedMaterial = grey;
        }
    }

    private static Color Drain(Color color)
    {
        var light = Light * (0.3f * color.R + 0.59f * color.G + 0.11f * color.B);
        return new(light, light, light, color.A);
    }
}
