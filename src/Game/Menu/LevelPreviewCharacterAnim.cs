using static Segno.Game.AnimContainer;

namespace Segno.Game;

/// <summary>Moves the head of a small line over the model of a level, from marker to marker.</summary>
[ForLevels]
[IgnoredMembers("RemoveAnimation")]
public sealed class LevelPreviewCharacterAnim : Component
{
    private const float TurnSeconds = 0.005f;

    /// <summary>Whether the head rotates at each marker except the last.</summary>
    [Authored] public bool rotatePlayer;

    /// <summary>Speed in local units a second.</summary>
    [Authored] public float speed = 1;

    /// <summary>The animation of the head. The movements from marker to marker are inserted before its last step.</summary>
    [Authored] public AnimContainer playerAnim = null!;

    /// <summary>
    /// The parent of the markers; destroyed or hidden once the animation is prepared. The head moves to the local position of each marker.
    /// </summary>
    [Authored] public SceneObject? pointsParent;
    [Authored] public Vector3 straightRotation;
    [Authored] public Vector3 turnedRotation = new(0, 90, 0);

    [SceneCallable]
    public void PrepareAnimation(bool keepPoints)
    {
        if (pointsParent == null) return;
        if (pointsParent.IsActive) playerAnim.anims.InsertRange(playerAnim.anims.Count - 1, MakeWay());
        if (keepPoints) pointsParent.IsActive = false;
        else pointsParent.Destroy();
        pointsParent = null;
    }

    protected override void Awake() => PrepareAnimation(keepPoints: false);

    private IEnumerable<AnimParameters> MakeWay()
    {
        // Start each repetition with `straightRotation`.
        if (rotatePlayer) yield return Turn(straightRotation, straightRotation, AddType.Join, isJump: true);
        var place = playerAnim.Transform.LocalPosition;
        var isTurned = false;
        foreach (var (i, marker) in pointsParent!.Children.Index())
        {
            if (i > 0 && rotatePlayer)
            {
                isTurned = !isTurned;
                yield return isTurned ? Turn(straightRotation, turnedRotation) : Turn(turnedRotation, straightRotation);
            }

            yield return new()
            {
                animType = AnimType.LocalPosition, animEase = Ease.Linear, duration = speed, durationIsSpeed = true,
                startValue = place, endValue = marker.Transform.LocalPosition, overrideStartVal = i == 0,
            };
            place = marker.Transform.LocalPosition;
        }
    }

    private static AnimParameters Turn(Vector3 from, Vector3 to, AddType addType = AddType.Append, bool isJump = false) => new()
    {
        addType = addType, animType = AnimType.RotateVector, animEase = Ease.Linear, duration = TurnSeconds,
        startValue = from, endValue = to, overrideStartVal = isJump,
    };
}
