namespace Segno.Game;

/// <summary>Rotates the coordinate system of the line, so that left, right and straight ahead get new directions.</summary>
public sealed class HeroRotateTrigger : Trigger
{
    /// <summary>The new local rotation of the line in degrees.</summary>
    [Authored] public Vector3 LocalRotation;
    [Authored] public GameCharacter.DIRECTION Direction;

    protected override void Entered(Hero hero)
    {
        if (hero.SceneObject.FindAbove<GameCharacter>() is not { } line) return;
        line.TrimTail();
        // Detach the tail first, or it would rotate with the line.
        var tail = line.LiveLines.Children.ToArray();
        foreach (var piece in tail) piece.SetParent(line.SceneObject.Root);
        line.Transform.Position = hero.Transform.Position;
        hero.Transform.LocalPosition = Vector3.Zero;
        line.Transform.LocalEulerAngles = LocalRotation;
        foreach (var piece in tail) piece.SetParent(line.LiveLines);
        line.direction = Direction;
    }
}
