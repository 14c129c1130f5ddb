/*
 * Checks that a tree of scene objects survives SceneFile.Write and SceneFile.Read, and that both
 * refuse bad input with a message that tells the place and the cause. The round-trip tests build a
 * tree in code, write it, read it back and write the copy again, then compare single values with
 * the source. The tests of component errors and of limits put JSON fragments into an otherwise
 * valid level, so that the fragment alone causes the error. Repeat, Level and Component build the
 * texts for limits that need long lists or deep nesting.
 */
namespace Segno.Engine.Tests;

public class SceneFileTests : EngineTest
{
    [Fact]
    public void ATreeComesBackAsItWas()
    {
        var root = new SceneObject("Level") { Tag = "Course" };
        var gate = new SceneObject("Gate (1)", root) { IsActive = false }.Add<Gate>();
        gate.Transform.LocalPosition = new(1, -0.1f, 1e6f);
        gate.Transform.LocalEulerAngles = new(0, 45, 330);
        gate.Transform.LocalScale = new(2);
        gate.Secret = 4;
        // JSON has no number for infinity, so this value needs a form of its own in the text.
        gate.Height = float.PositiveInfinity;
        gate.Label = "Tor \"ü\"\n";
        gate.Ease = Ease.Linear;
        gate.Axes = Axes.X | Axes.Z;
        gate.Offset = new(1, 2);
        gate.Range = new(0.5f, 2);
        gate.Stops = [Vector3.UnitX, new(0.1f, 0.2f, 0.3f)];
        gate.Mask = LayerMask.Of("Default", "Water");
        gate.SceneObject.Add<BoxCollider>();
        // The object now has two BoxColliders and Box is the second, so the stored reference must
        // tell components of one type on the same object apart.
        gate.Box = gate.SceneObject.Add<BoxCollider>();
        gate.Box.IsEnabled = false;

        // References are stored as paths between objects. A slash inside a name and two siblings
        // with equal names both make a simple path ambiguous. The target is the second Twin, so a
        // reader that takes the first match fails.
        var twins = new SceneObject("a/b", root);
        new SceneObject("Twin", twins);
        var twin = new SceneObject("Twin", twins).Add<Gate>();
        gate.Next = twin;
        gate.Parts = [twin.SceneObject, null, root];
        gate.Steps = [new(1.5f, twin.SceneObject), new(2) { Count = 0 }];
        // Each call must find its overload again after reading. The arguments 2 and 2f differ in
        // type alone, so the text has to keep that difference.
        gate.Opened.Wire(twin, nameof(Gate.Open));
        gate.Opened.Wire(twin, nameof(Gate.Open), 2);
        gate.Opened.Wire(twin, nameof(Gate.Open), 2f);
        gate.Opened.Wire(twin, nameof(Gate.Open), true);
        gate.Opened.Wire(twin, nameof(Gate.Open), new Vector3(1, 2.5f, -3));
        // The string contains the dot, the parentheses and the quotes that the stored form, such
        // as Door.Open(), uses itself.
        gate.Opened.Wire(twin, nameof(Gate.Open), "x.y(\"z\")");
        gate.Opened.Wire(twin, nameof(Gate.Swing), Ease.InQuad);
        // The comma inside the string must not split the arguments. The whole number 2 arrives in
        // Swing as 2f, as the list of heard calls shows.
        gate.Opened.Wire(twin, nameof(Gate.Swing), "a, b", 2);
        // This call sets Speed and leaves no entry in Heard, so it has an assertion of its own at
        // the end.
        gate.Opened.Wire(twin, nameof(Gate.Speed), 3);
        // No argument is fixed here. The value given to Raise is passed on, so Raise(9) below adds
        // 9 to Heard.
        gate.Passed.WireValue(twin, nameof(Gate.Open));

        var text = SceneFile.Write(root);
        var copy = SceneFile.Read(text, "test");
        // Equal texts show that reading keeps what writing stores. A member that the writer leaves
        // out would go unnoticed here, which is why the values are also compared one by one.
        Assert.Equal(text, SceneFile.Write(copy));

        Assert.Equal(("Level", "Course", 2), (copy.Name, copy.Tag, copy.Children.Count));
        var read = copy.Children[0].Get<Gate>()!;
        Assert.False(read.SceneObject.IsActive);
        Assert.Equal((gate.Transform.LocalPosition, gate.Transform.LocalEulerAngles, gate.Transform.LocalScale),
            (read.Transform.LocalPosition, read.Transform.LocalEulerAngles, read.Transform.LocalScale));
        Assert.Equal((gate.Secret, gate.Height, gate.Label, gate.Ease, gate.Axes), (read.Secret, read.Height, read.Label, read.Ease, read.Axes));
        Assert.Equal((gate.Mask, gate.Offset, gate.Range), (read.Mask, read.Offset, read.Range));
        Assert.Equal(gate.Stops, read.Stops);
        Assert.Same(read.SceneObject.GetAll<BoxCollider>()[1], read.Box);
        Assert.False(read.Box!.IsEnabled);
        var other = copy.Children[1].Children[1];
        Assert.Same(other.Get<Gate>(), read.Next);
        // The null entry keeps its place in the list, and a reference to the root, which is an
        // ancestor of the gate, leads to the root of the copy.
        Assert.Equal([other, null, copy], read.Parts);
        Assert.Equal([new Gate.Step(1.5f, other), new Gate.Step(2, null, 0)], read.Steps);

        World.Add(copy);
        // The calls run in the order in which they were wired. They reach the twin although the
        // object of the raising gate is inactive.
        read.Opened.Raise();
        read.Passed.Raise(9);
        Assert.Equal(["open", 2, 2f, true, new Vector3(1, 2.5f, -3), "x.y(\"z\")", Ease.InQuad, ("a, b", 2f), 9], read.Next!.Heard);
        Assert.Equal(3, read.Next.Speed);
    }

    [Fact]
    public void TemplatesKeepOnlyWhatDiffers()
    {
        var root = new SceneObject("Level");
        for (var i = 0; i < 3; i++) World.Build("Scenery/Lamp")!.SetParent(root);
        // The first lamp stays as the template made it. This one gets a moved root, a changed
        // member, an added component and an added object, and the third loses its child.
        var changed = root.Children[1];
        changed.Transform.LocalPosition = Vector3.UnitZ;
        changed.Children[0].GetAll<Gate>()[1].Height = 8;
        changed.Children[0].Add<BoxCollider>();
        // The reference leads from an added object to one that comes from the template, so the
        // template's objects must exist before it can be resolved.
        new SceneObject("Moth", changed).Add<Gate>().Next = changed.Children[0].Get<Gate>();
        root.Children[2].Children[0].DestroyNow();

        var text = SceneFile.Write(root);
        Assert.Contains("""{ "template": "Scenery/Lamp" }""", text);
        // Split returns one piece more than there are matches, so two of the three lamps name
        // their template and the remaining one is written out in full.
        Assert.Equal(2, text.Split("Scenery/Lamp").Length - 1);
        var copy = SceneFile.Read(text, "test");
        Assert.Equal(text, SceneFile.Write(copy));
        var lamp = copy.Children[1];
        // The text of the untouched lamp holds the template's name alone, so the heights 5 and 7
        // come from the template.
        Assert.Equal([5, 7], new[] { copy.Children[0].Get<Gate>()!.Height, copy.Children[0].Children[0].GetAll<Gate>()[1].Height });
        Assert.Equal((Vector3.UnitZ, 8), (lamp.Transform.LocalPosition, lamp.Children[0].GetAll<Gate>()[1].Height));
        Assert.Same(lamp.Children[0].Get<Gate>(), lamp.Child("Moth")!.Get<Gate>()!.Next);
        // A reference inside the template leads to the gate of the same lamp, not to that of
        // another instance.
        Assert.Same(lamp.Get<Gate>(), lamp.Children[0].Get<Gate>()!.Next);
        Assert.Equal((5, 0), (copy.Children[2].Get<Gate>()!.Height, copy.Children[2].Children.Count));
    }

    [Fact]
    public void AFileMayNameMembersThatAreIgnored()
    {
        const string text = """
            { "root": { "name": "Level", "children": [{ "name": "Door", "components": [
                { "type": "Gate", "Paint": { "Colour": "red" }, "Height": 3, "Opened": ["Door.Polish(with, care)", "Door.Open()"] }] }] } }
            """;
        // Paint and Polish load without effect, while unknown names such as Hight or Close are
        // errors in the next test. Reading is therefore lenient for certain names, not for unknown
        // ones in general.
        var gate = SceneFile.Read(text, "test").Find<Gate>()!;
        gate.Opened.Raise();
        Assert.Equal(3, gate.Height);
        Assert.Equal(["open"], gate.Heard);
    }

    /// <summary>
    /// Speed appears twice because stored members and callable members are separate sets: a wired
    /// call may set Speed, but a component in a file may not list it. The Ease value 99 shows that
    /// a number must also belong to a defined value.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "Gatter" }""", "there is no component type Gatter")]
    [InlineData("""{ "type": "Transform" }""", "there is no component type Transform")]
    [InlineData("""{ "type": "Button" }""", "Button is not for levels")]
    [InlineData("""{ "type": "Gate", "Hight": 2 }""", "Gate has no member Hight")]
    [InlineData("""{ "type": "Gate", "Speed": 2 }""", "Gate has no member Speed")]
    [InlineData("""{ "type": "Gate", "Height": "tall" }""", "Gate.Height: \"tall\" is no Single")]
    [InlineData("""{ "type": "Gate", "Height": null }""", "Gate.Height: null is no Single")]
    [InlineData("""{ "type": "Gate", "Ease": "Fast" }""", "Gate.Ease: \"Fast\" is no Ease")]
    [InlineData("""{ "type": "Gate", "Ease": 99 }""", "Gate.Ease: 99 is no Ease")]
    [InlineData("""{ "type": "Gate", "Stops": [[1, 2]] }""", "Gate.Stops: [1, 2] is no Vector3")]
    [InlineData("""{ "type": "Gate", "Steps": [{ "Tme": 1 }] }""", "Gate.Steps: Step has no member Tme")]
    [InlineData("""{ "type": "Gate", "Next": "Far" }""", "Gate.Next: the file has no Gate Far")]
    [InlineData("""{ "type": "Gate", "Next": "../Outsider" }""", "Gate.Next: the file has no Gate ../Outsider")]
    [InlineData("""{ "type": "Gate", "Parts": ["Outsider"] }""", "Gate.Parts: the file has no SceneObject Outsider")]
    [InlineData("""{ "type": "Gate", "Opened": ["Door.Close()"] }""", "Gate.Opened: Door has no scene-callable Close()")]
    [InlineData("""{ "type": "Gate", "Opened": ["Door.Destroy()"] }""", "Gate.Opened: Door has no scene-callable Destroy()")]
    [InlineData("""{ "type": "Gate", "Opened": ["Door.Speed(\"x\")"] }""", "Gate.Opened: Door has no scene-callable Speed(\"x\")")]
    [InlineData("""{ "type": "Gate", "Opened": ["Far.Open()"] }""", "Gate.Opened: there is no object Far")]
    [InlineData("""{ "type": "Gate", "Opened": ["Door"] }""", "is no call such as")]
    [InlineData("""{ "type": "ParticleSystem", "MaxParticles": 2000000000 }""", "2000000000 particles are too many")]
    public void ErrorsNameFileObjectAndCause(string component, string cause)
    {
        // The outsider is in the world and has a Gate, so a reader that searched the world instead
        // of the file would find it and raise no error.
        World.Add(new SceneObject("Outsider")).Add<Gate>();
        // Door already has a valid Gate before the tested component, so calls on Door fail because
        // of the member or its arguments and not for want of a target.
        var text = $$"""{ "root": { "name": "Level", "children": [{ "name": "Door", "components": [{ "type": "Gate" }, {{component}}] }] } }""";
        var error = Assert.Throws<SceneFileException>(() => SceneFile.Read(text, "levels/Piano/scene"));
        Assert.StartsWith("levels/Piano/scene, Level/Door", error.Message);
        Assert.Contains(cause, error.Message);
    }

    /// <summary>
    /// An error within an object names its path, here Level. Text that is cut off or has no root
    /// offers no object to name, so the message says "the file" instead.
    /// </summary>
    [Theory]
    [InlineData("""{ "root": { "name": "Level", "template": "Lost" } }""", "test, Level: there is no template Lost")]
    [InlineData("""{ "root": { "name": "Level", "colour": 1 } }""", "test, Level: objects have no \"colour\"")]
    [InlineData("""{ "root": { "name": "Level" """, "test, the file: ")]
    [InlineData("""{ }""", "test, the file: ")]
    public void ErrorsOutsideOfComponentsDoToo(string text, string cause) =>
        Assert.StartsWith(cause, Assert.Throws<SceneFileException>(() => SceneFile.Read(text, "test")).Message);

    /// <summary>
    /// Counts add up over the whole file. 15,000 objects with three gates each make 60,000 entries,
    /// though the objects alone would be within 28,000. 501 texts of 10 letters make 5,010, and a
    /// mesh counts once for each renderer that shows it. The 26 bodies with colliders stay below
    /// the separate limits for bodies and for colliders.
    /// </summary>
    [Theory]
    [InlineData("""{}""", 50_000, "more than 28000 objects and components together")]
    [InlineData("""{ "components": [{ "type": "Gate" }, { "type": "Gate" }, { "type": "Gate" }] }""", 15_000, "more than 28000 objects and components together")]
    [InlineData("""{ "components": [{ "type": "Body" }] }""", 41, "more than 40 bodies")]
    [InlineData("""{ "components": [{ "type": "BoxCollider" }] }""", 401, "more than 400 colliders")]
    [InlineData("""{ "components": [{ "type": "Doormat" }] }""", 401, "more than 400 colliders")]
    [InlineData("""{ "components": [{ "type": "Body" }, { "type": "BoxCollider" }] }""", 26, "more than 25 colliders of bodies")]
    [InlineData("""{ "components": [{ "type": "Camera" }] }""", 9, "more than 8 cameras")]
    [InlineData("""{ "components": [{ "type": "MeshRenderer", "Mesh": "Sphere 128" }] }""", 200, "more than 1000000 corners")]
    [InlineData("""{ "components": [{ "type": "TextMesh", "Text": "0123456789" }] }""", 501, "more than 5000 letters")]
    public void AFileWithTooMuchInItIsRefused(string child, int count, string cause)
    {
        var children = string.Join(',', Enumerable.Repeat(child, count));
        var error = Assert.Throws<SceneFileException>(() => SceneFile.Read($$"""{ "root": { "name": "Level", "children": [{{children}}] } }""", "test"));
        Assert.Contains(cause, error.Message);
    }

    /// <summary>
    /// Each text breaks a limit at a single place. The plate's name has 5 + 1,500 × 4 = 6,005 bytes
    /// where 6,000 are allowed. The 1,001 materials share the key "m" and are still refused, so
    /// repeated keys count too. The particle case multiplies the corners of the mesh by the number
    /// of particles.
    /// </summary>
    public static TheoryData<string, string> OverfullPlaces => new()
    {
        { Level(Repeat("""{ "children": [""", 101, "") + Repeat("] }", 101, "")), "more than 100 objects inside each other" },
        { Level("{}", Repeat("\"m\": { \"shader\": \"Diffuse\" }", 1001)), "more than 1000 materials" },
        { Component("""LineRenderer", "Points": [""" + Repeat("[0, 0, 0]", 2001) + "]"), "more than 2000 entries in one list" },
        { Component("""ParticleSystem", "AlphaOverLife": [""" + Repeat("[0, 0, 0, 0]", 2001) + "]"), "more than 2000 entries in one list" },
        { Component("""ParticleSystem", "MaxParticles": 20000, "ParticleMesh": "Sphere 64" """), "more than 1000000 corners" },
        { Component("""MeshCollider", "Mesh": "Sphere 128" """), "more than 2000 corners of colliders" },
        { Component("""MeshRenderer", "Mesh": "Plate""" + Repeat(" 0,0", 1500, "") + "\""), "more than 6000 bytes in one text" },
        { Component("""Gate", "Opened": [""" + Repeat("\"Thing.Open()\"", 2001) + "]"), "more than 2000 calls" },
    };

    [Theory]
    [MemberData(nameof(OverfullPlaces))]
    public void TooMuchInOnePlaceIsRefused(string text, string cause) =>
        Assert.Contains(cause, Assert.Throws<SceneFileException>(() => SceneFile.Read(text, "test")).Message);

    [Fact]
    public void WhatLiesOutsideIsNotWritten()
    {
        // The first Gate in the message is the object's name and the second is the component's
        // type. No file name precedes them, since Write is not given one.
        var gate = new SceneObject("Gate").Add<Gate>();
        gate.Next = World.Add(new SceneObject("Outsider")).Add<Gate>();
        Assert.Contains("Gate, Gate.Next: Outsider lies outside", Assert.Throws<SceneFileException>(() => SceneFile.Write(gate.SceneObject)).Message);
    }

    /// <summary>
    /// The separator stands between the copies and not after the last, so the default yields valid
    /// JSON lists. Nested brackets need an empty separator.
    /// </summary>
    private static string Repeat(string text, int count, string separator = ", ") => string.Join(separator, Enumerable.Repeat(text, count));

    private static string Level(string child, string materials = "") =>
        $$"""{ "root": { "name": "Level", "children": [{{child}}] }, "materials": { {{materials}} } }""";

    // Returns a level with one component. `type` begins with the type's name and may continue with members.
    private static string Component(string type) => Level($$"""{ "name": "Thing", "components": [{ "type": "{{type}} }] }""");

    /// <summary>
    /// Files can name this type by its class name although it is private and nested. It has no
    /// collider of its own, yet 401 of them exceed the limit for colliders.
    /// </summary>
    [ForLevels]
    private sealed class Doormat : Component, IVolumeListener
    {
        public void VolumeEntered(Collider other) { }
    }
}
