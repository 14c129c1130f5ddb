namespace Segno.Game;

/// <summary>Turns the space in which the line runs: left, right and straight ahead lead other ways from here on. Nothing that is seen moves.</summary>
public sealed class HeroRotateTrigger : Trigger
{
    /// <summary>Degrees, within the level.</summary>
    [Authored] public Vector3 LocalRotation;
    [Authored] public GameCharacter.DIRECTION Direction;

    protected override void Entered(Hero hero)
    {
        if (hero.SceneObject.FindAbove<GameCharacter>() is not { } line) return;
        line.TrimTail();
        // The tail must not turn with the line.
        var tail = line.LiveLines.Children.ToArray();
        foreach (var piece in tail) piece.SetParent(line.SceneObject.Root);
        line.Transform.Position = hero.Transform.Position;
        hero.Transform.LocalPosition = Vector3.Zero;
        line.Transform.LocalEulerAngles = LocalRotation;
        foreach (var piece in tail) piece.SetParent(line.LiveLines);
        line.direction = Direction;
    }
}
