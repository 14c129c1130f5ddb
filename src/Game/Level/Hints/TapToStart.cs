namespace Segno.Game;

/// <summary>A label that invites the player to tap. It moves up and down, and is transparent at the top.</summary>
public sealed class TapToStart : Component
{
    private bool goingUp;

    [Authored] public float upY = 100;

    /// <summary>Speed in interface units per frame.</summary>
    [Authored] public float speed = 1;
    [Authored] public RectTransform RectT = null!;
    [Authored] public CanvasGroup CanvasG = null!;

    protected override void Update()
    {
        var place = RectT.AnchoredPosition;
        if (goingUp && place.Y < upY) place.Y += speed;
        else if (!goingUp && place.Y > 0) place.Y -= speed;
        else goingUp = !goingUp;
        CanvasG.Alpha = 1 - Maths.SafeRatio(place.Y, upY);
        RectT.AnchoredPosition = place;
    }
}
