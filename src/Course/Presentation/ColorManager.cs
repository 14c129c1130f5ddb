/*
 * Moves light, fog, background and material values towards a ColorSet with tweens. Apply kills the
 * running change, collects tweens for the surroundings and the materials in one group and then
 * starts that group. AnimMatShininies adds to the same group, so Stop, PauseTweens and PlayTweens
 * act on its tweens as well. EnvColorEffect calls Apply, and it uses Painted and LoadShader
 * directly to set shaders again when the quality level changes.
 */
namespace Segno.Game;

/// <summary>Changes light, fog, background and materials to the colours of a set.</summary>
public sealed class ColorManager(EnvColorEffect env)
{
    private const string HeadMaterial = "character";
    private const string Shininess = "_Shininess";

    private readonly TweenGroup tweens = new();

    public float shadowDistance { get => Quality.ShadowDistance; set => Quality.ShadowDistance = value; }

    /// <summary>
    /// Changes the scene to the colours of a set. If `timePosition` is above 0, the change skips this many seconds and continues when the run starts.
    /// With `showInMenu`, only the material of the line's head changes among the <see cref="ColorSet.MaterialColors"/>.
    /// </summary>
    public void Apply(ColorSet colorSet, float duration, float initShadowDistance, float timePosition, bool showInMenu)
    {
        // Ends the earlier change first; otherwise old and new tweens would pull the same values
        // to different colours.
        Stop();
        if (colorSet.GetCameraColors is { } colors) AddSurroundings(colorSet, colors, duration, initShadowDistance);
        if (colorSet.HeadStoreBackgroundMaterial is { } ground)
            tweens.Add(Tween.Tint(env, ground, colorSet.GetHeadColor(ColorType.BACKGROUND), duration).BlendPerceptually());

        if (showInMenu)
        {
            // If no entry belongs to the head, FirstOrDefault returns a pair with a null key and
            // no material changes.
            var (material, look) = colorSet.MaterialColors.FirstOrDefault(static entry => IsHead(entry.Key));
            if (material is not null) AddMaterial(colorSet, Painted(material), look, duration, withProperties: false);
        }
        else
        {
            PercentMaterialsController.INSTANCE?.ChangeColor(colorSet.PercentTextsColor);
            foreach (var (material, look) in colorSet.MaterialColors) AddMaterial(colorSet, Painted(material), look, duration, withProperties: true);
        }

        tweens.Begin(timePosition, startsWithLevel: timePosition > 0, Stop);
    }

    /// <summary>Stops the change and keeps the current colours.</summary>
    public void Stop() => tweens.Kill();

    public void PauseTweens() => tweens.Pause();

    public void PlayTweens() => tweens.Play();

    public void AnimMatShininies(string name, float value, float duration)
    {
        // The name must match exactly, including case. An unknown name, or a material without the
        // shininess property, changes nothing.
        var material = env.EnvMaterials.Find(material => material.Name == name);
        if (material?.Has(Shininess) == true) tweens.Add(Tween.Number(env, material, Shininess, value, duration));
    }

    internal static void LoadShader(ColorSet colorSet, Material material, ColorSet.MatColor look)
    {
        // An empty shader name counts like null, so both select the default shader of the set.
        var shader = string.IsNullOrEmpty(look.shader) ? colorSet.AndroidDefaultShader : look.shader;
        if (material.Shader != shader) material.Shader = shader;
    }

    /// <summary>
    /// Returns the material whose colour changes. For the line's head, this is the material of the plain line; otherwise it is `material` itself.
    /// </summary>
    internal static Material? Painted(Material material) =>
        IsHead(material) ? GameCharacter.Instance?.HeroObject.OrNull()?.HeroMaterial : material;

    /// <summary>
    /// Part of the name is enough and case is ignored, so "Character_01" counts as the head.
    /// </summary>
    private static bool IsHead(Material material) => material.Name.Contains(HeadMaterial, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The light, the two cameras and the gradient are optional. A missing one is left out, and the
    /// other values still change.
    /// </summary>
    private void AddSurroundings(ColorSet colorSet, ColorSet.CameraColors colors, float duration, float initShadowDistance)
    {
        if (env.MainLight.OrNull() is { } light)
        {
            tweens.Add(Tween.Tint(env, light, colors.LightColor, duration).BlendPerceptually());
            tweens.Add(Tween.Value(env, () => light.ShadowStrength, value => light.ShadowStrength = value, colors.ShadowStrength, duration));
            tweens.Add(Tween.Intensity(env, light, colors.LightIntensity, duration));
        }

        // The target is a product: a factor of 0.5 with an initial distance of 40 leads to 20.
        // Quality and SceneLook hold static values, so their tweens work through a getter and a
        // setter.
        tweens.Add(Tween.Value(env, static () => Quality.ShadowDistance,
            static value => Quality.ShadowDistance = value, colors.ShadowDistance * initShadowDistance, duration));
        tweens.Add(Tween.Value(env, static () => SceneLook.FogColor, static value => SceneLook.FogColor = value, colors.FogColor, duration).BlendPerceptually());
        tweens.Add(Tween.Value(env, static () => SceneLook.AmbientColor,
            static value => SceneLook.AmbientColor = value, colors.AmbientColor, duration).BlendPerceptually());
        tweens.Add(Tween.Value(env, static () => SceneLook.AmbientIntensity,
            static value => SceneLook.AmbientIntensity = value, colors.AmbientIntensity, duration));
        if (GameUtils.GetMainCamera().OrNull() is { } camera) tweens.Add(Tween.Background(env, camera, colors.CameraColor, duration).BlendPerceptually());
        if (CameraGui3D.Instance?.cameraGui3D.OrNull() is { } models) tweens.Add(Tween.Background(env, models, colors.CameraColor, duration).BlendPerceptually());
        if (colorSet.GradientMaterial is { } gradient) tweens.Add(Tween.Tint(env, gradient, colors.CameraColor, duration).BlendPerceptually());
    }

    private void AddMaterial(ColorSet colorSet, Material? material, ColorSet.MatColor look, float duration, bool withProperties)
    {
        // Painted returns null for the head while there is no hero object or it has no material;
        // the entry is then skipped.
        if (material is null) return;
        // The shader is set before the properties, so the checks with Has below see the material
        // with its final shader.
        LoadShader(colorSet, material, look);
        foreach (var property in withProperties ? look.materialProperties ?? [] : [])
        {
            // A property without a name, or one that the material lacks, is skipped without
            // affecting the others.
            if (property.propertyName is not { } name || !material.Has(name)) continue;
            // INT and any undefined type reach the last case. It tweens whole numbers but stores
            // them as floats; the cast cuts off fractions, so a stored 2.7 starts as 2.
            tweens.Add(property.type switch
            {
                ColorSet.MaterialPropertyType.COLOR => Tween.Tint(env, material, property.colorValue, duration, name).BlendPerceptually(),
                ColorSet.MaterialPropertyType.FLOAT => Tween.Number(env, material, name, property.floatValue, duration),
                _ => Tween.Value(env, () => (int)material.GetFloat(name), value => material.SetFloat(name, value), property.intValue, duration),
            });
        }

        // The main colour changes in the menu too, where it and the shader are all that this
        // method sets.
        tweens.Add(Tween.Tint(env, material, look.Col, duration).BlendPerceptually());
    }
}
