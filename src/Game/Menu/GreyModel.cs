namespace Segno.Game;

/// <summary>Shows models in grey, for rewards that the player has not won yet.</summary>
internal static class GreyModel
{
    private const string Emission = "_EmissionColor";

    // The brightness of the greys, as a share of the original brightness.
    private const float Light = 0.7f;

    /// <summary>Replaces all colours of the model by greys permanently.</summary>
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
