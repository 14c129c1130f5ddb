namespace Segno.Game;

/// <summary>Lets the picture of a material run on and on, upwards or downwards.</summary>
[ForLevels]
public sealed class UVAnimation : Component
{
    // Whole pictures lie between them: nobody sees the step back.
    private const float First = 1, Last = 5;

    private float scrollOffset = First;

    [Authored] public Material? matToAnim;

    /// <summary>Hundredths of the picture a second.</summary>
    [Authored] public float speed = 10;

    protected override void PhysicsStep()
    {
        Show();
        scrollOffset += Clock.PhysicsStep * 0.01f * speed;
        if (scrollOffset >= Last) scrollOffset = First;
    }

    protected override void OnDestroy()
    {
        scrollOffset = First;
        Show();
    }

    private void Show()
    {
        if (matToAnim is not null) matToAnim.TextureOffset = new(0, scrollOffset);
    }
}
