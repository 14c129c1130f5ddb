/*
 * Binds sibling objects to levels through a component and checks which of them are active after
 * each refresh. A local function makes a level with a given name, or none, refreshes the component
 * and returns the names of the active objects, in the order in which they were created. The test
 * ends by destroying the component's owner, which must take the bound objects with it.
 */
namespace Segno.Game.Tests;

public class EnableObjectOnLevelTests : GameTest
{
    [Fact]
    public void ObjectsShowOnTheirLevelAndEndWithTheirOwner()
    {
        var root = new SceneObject("Root");
        var names = new[] { "piano", "others", "spring", "both" };
        var (piano, others, spring, both) = (Make(0), Make(1), Make(2), Make(3));
        var owner = new SceneObject("Owner", root).Add<EnableObjectOnLevel>(binding =>
        {
            binding.refreshAutomatically = false;
            binding.enableObjects =
            [
                new() { onLevel = LevelInAppName.Piano, objectToEnable = piano, objectToDisable = others },
                new() { onLevel = LevelInAppName.Piano, objectToEnable = both },
                new() { onLevel = LevelInAppName.Spring, objectToEnable = spring },
                // If several entries contain the same object, the last one wins.
                new() { onLevel = LevelInAppName.Spring, objectToEnable = both },
            ];
        });
        World.Add(root);

        // "both" is missing although an entry for Piano enables it, because the later entry for
        // Spring does not match and turns it off again.
        Assert.Equal("piano", Shown(LevelInAppName.Piano));
        Assert.Equal("others spring both", Shown(LevelInAppName.Spring));
        // A level without an entry is treated like any mismatch: what would be enabled is off, and
        // what would be disabled is on. Without a level, even "others" is off.
        Assert.Equal("others", Shown(LevelInAppName.Beginning));
        Assert.Equal("", Shown(null));

        owner.SceneObject.DestroyNow();
        Host.Step();
        // The bound objects are children of the root and not of the owner, so they vanish only if
        // the component removes them.
        Assert.Empty(root.Children);

        SceneObject Make(int number) => new(names[number], root);

        string Shown(LevelInAppName? name)
        {
            var level = name is { } known ? new SceneObject("Level").Add<LevelBase>(made => made.UnlockINAPPName = known) : null;
            owner.RefreshObjects(level);
            Assert.Equal(name is LevelInAppName.Piano or LevelInAppName.Spring, owner.HasParamsFor(level));
            return string.Join(' ', root.Children.Where(child => child.IsActive && child != owner.SceneObject).Select(child => child.Name));
        }
    }
}
