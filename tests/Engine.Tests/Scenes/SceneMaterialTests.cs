/*
 * Checks how materials pass through a scene file: which ones are shared, which are created anew
 * and which values are kept. The test writes six renderers, reads the text twice and compares the
 * two results by identity and by value.
 */
namespace Segno.Engine.Tests;

public class SceneMaterialTests : EngineTest
{
    [Fact]
    public void MaterialsOfTheFileAreFreshPerLoadAndPermanentOnesAreShared()
    {
        var permanent = new Material(Shaders.Diffuse, "Character");
        Resources.Register("Character", permanent);
        var floor = new Material(Shaders.Diffuse, "Floor") { Color = new(1, 0.5f, 0), TextureOffset = new(0.5f, 0) };
        floor.SetFloat("_Gloss", 0.25f);
        floor.SetVector("_Wind", new(1, 0, 0, 2));
        // Materials with equal names must remain separate, even if the name is that of a permanent material.
        var twin = new Material(Shaders.Diffuse, "Floor") { Color = new(1, 0.50001f, 3) };
        var impostor = new Material(Shaders.Diffuse, "Character") { Color = Color.Black };

        var root = new SceneObject("Level");
        // The order fixes the indices used below: 0 and 1 share floor, 2 is twin, 3 is permanent,
        // 4 is impostor, and Plain follows as 5.
        foreach (var material in new[] { floor, floor, twin, permanent, impostor })
        {
            var tile = new SceneObject("Tile", root).Add<MeshRenderer>();
            (tile.Mesh, tile.SharedMaterial) = (Mesh.Shape("Cylinder 12"), material);
        }

        // No material is assigned here, so the renderer keeps its default, which is expected to be
        // white.
        new SceneObject("Plain", root).Add<MeshRenderer>().Mesh = Mesh.Shape("Cube");

        var text = SceneFile.Write(root);
        var (one, two) = (Read(text), Read(text));
        Assert.Equal(text, SceneFile.Write(one[0].SceneObject.Root));
        Assert.Same(one[0].SharedMaterial, one[1].SharedMaterial);
        Assert.NotSame(one[0].SharedMaterial, two[0].SharedMaterial);
        Assert.Same(permanent, one[3].SharedMaterial);
        // The file must tell three different materials apart by more than their names, but
        // whatever it uses for that must not show in Name after reading.
        Assert.Equal(["Floor", "Floor", "Floor", "Character", "Character"], one.Take(5).Select(tile => tile.SharedMaterial.Name));
        Assert.Equal([floor.Color, floor.Color, twin.Color, permanent.Color, impostor.Color, Color.White], one.Select(tile => tile.SharedMaterial.Color));
        var read = one[0].SharedMaterial;
        Assert.Equal((0.25f, new Vector4(1, 0, 0, 2), new Vector2(0.5f, 0)), (read.GetFloat("_Gloss"), read.GetVector("_Wind"), read.TextureOffset));
        Assert.Same(Mesh.Shape("Cylinder 12"), one[0].Mesh);
        // Plain is the last child, so the text after its name holds none of the tiles' members.
        Assert.DoesNotContain("SharedMaterial", text.Split("Plain")[1]);
    }

    private static List<MeshRenderer> Read(string text) => SceneFile.Read(text, "test").FindAll<MeshRenderer>();
}
