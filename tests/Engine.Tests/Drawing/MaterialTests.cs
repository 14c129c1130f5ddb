/*
 * Checks who owns a material's values and what happens to them when the shader changes.
 * `SharedMaterial` may belong to several renderers, while reading `Material` gives a renderer its
 * own copy.
 */
namespace Segno.Engine.Tests;

public class MaterialTests : DrawingTest
{
    [Fact]
    public void ARenderersOwnMaterialLeavesTheSharedOneAlone()
    {
        var shared = new Material(Shaders.Glowing) { Color = Color.Black };
        shared.SetFloat("_EmissionIntensity", 2);
        var (first, second) = (Box(default, material: shared), Box(default, material: shared));
        first.Material.Color = Color.White;
        // The second read of `Material` must return the copy made by the first. A new copy from
        // the shared material would lose the white color.
        first.Material.SetFloat("_EmissionIntensity", 5);
        Assert.Equal((Color.Black, 2f), (shared.Color, shared.GetFloat("_EmissionIntensity")));
        // The own copy also takes the place of the shared material in this renderer, so both
        // properties lead to the same object.
        Assert.Same(first.Material, first.SharedMaterial);
        Assert.Same(shared, second.SharedMaterial);

        // A copied renderer shares the material until its own `Material` is changed.
        var copy = first.Clone();
        Assert.Same(first.SharedMaterial, copy.SharedMaterial);
        // Reading `Material` on the clone separates it from `first`, which therefore stays white.
        copy.Material.Color = Color.Black;
        Assert.Equal(Color.White, first.Material.Color);
    }

    [Fact]
    public void AnUnknownShaderKeepsThePresentOneAndIsLoggedOnce()
    {
        var material = new Material(Shaders.Unlit);
        for (var i = 0; i < 3; i++) material.Shader = "Mobile/Nowhere";
        Assert.Equal(Shaders.Unlit, material.Shader);
        // Three failed attempts with the same name leave one line in the log.
        Assert.Single(Host.LogLines, line => line.Contains("Mobile/Nowhere"));
        material.Shader = Shaders.Diffuse;
        Assert.Equal(Shaders.Diffuse, material.Shader);
    }

    [Fact]
    public void ChangingTheShaderKeepsTheValues()
    {
        var material = new Material(Shaders.Diffuse) { Color = new(1, 0, 0) };
        material.SetColor("_EmissionColor", new(0, 1, 0));
        // The value is absent until the shader that has it is chosen, and then starts at 1. The
        // two colors set earlier are carried over.
        Assert.False(material.Has("_EmissionIntensity"));
        material.Shader = Shaders.Glowing;
        Assert.Equal((new Color(1, 0, 0), new Color(0, 1, 0), 1f),
            (material.Color, material.GetColor("_EmissionColor"), material.GetFloat("_EmissionIntensity")));
    }
}
