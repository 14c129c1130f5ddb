namespace Segno.Game;

/// <summary>
/// Adapts a card to the window. In a wide window, the subject and its details stand beside the texts, and a low card grows. In an upright window, a
/// very high card shrinks.
/// </summary>
public sealed class CardShape : Component
{
    // The size of the subject's area, in units of the card. `HeightAboveDetails` is its height if details stand below it, and `MaxGrowth` is the
    // maximum factor by which the subject grows.
    private const float SubjectWidth = 760;
    private const float SubjectHeight = 640;
    private const float HeightAboveDetails = 440;
    private const float MaxGrowth = 1.6f;
    private const float Margin = 20;

    // Maximum scale of the whole card, and the maximum height in units to which it grows. This height leaves the counters at the top of the window
    // free, and as much space at the bottom.
    private const float MaxCard = 1.4f;
    private const float MaxHeight = 1540;

    // The height in units above which a card in an upright window shrinks, so that the whole card is visible.
    private const float MaxUpright = 1840;

    private CardSky? sky;
    private SceneObject? side;
    private SceneObject? stage;
    private List<(SceneObject Part, SceneObject? Parent, int Turn)> moved = [];
    private Vector4 uprightPadding;
    private bool isWide;

    /// <summary>The area with the image or model of the card's subject; null if the card has none.</summary>
    [Authored] public SceneObject? Subject;

    /// <summary>The parts that stand below the subject in a wide window, in order from top to bottom.</summary>
    [Authored] public List<SceneObject> Details = [];

    protected override void Start() => SceneObject.FollowWindow(width =>
    {
        if (WindowShape.HasTwoColumns(width) == isWide) return;
        isWide = !isWide;
        if (Subject != null)
        {
            if (isWide) MoveBeside(Subject);
            else MoveBack(Subject);
            Space();
        }

        Fit();
    });

    // Texts may change and parts may be switched off at any time, so the card is adapted in each frame.
    protected override void LateUpdate() => Fit();

    private void MoveBeside(SceneObject subject)
    {
        if (side == null)
        {
            side = SceneObject.AddColumn(28).SceneObject;
            side.SiblingIndex = 0;
            stage = side.AddNode("Subject");
            stage.RectTransform.Size = new(SubjectWidth, Details.Count == 0 ? SubjectHeight : HeightAboveDetails);
        }

        // Read all positions first, because they change when the first part leaves the column.
        moved = [.. Details.Prepend(subject).Select(static part => (part, part.Parent, part.SiblingIndex)).OrderBy(static home => home.SiblingIndex)];
        foreach (var part in Details) part.SetParent(side, keepWorldPose: false);
        subject.SetParent(stage, keepWorldPose: false);
        Resize(subject, Math.Min(stage!.RectTransform.Size.Y / subject.RectTransform.Size.Y, MaxGrowth), SubjectWidth);
        side.IsActive = true;
    }

    private void MoveBack(SceneObject subject)
    {
        foreach (var (part, parent, turn) in moved)
        {
            part.SetParent(parent, keepWorldPose: false);
            part.SiblingIndex = turn;
        }

        Resize(subject, 1, Card.Inner);
        side!.IsActive = false;
    }

    private static void Resize(SceneObject subject, float scale, float width)
    {
        subject.RectTransform.AnchoredPosition = default;
        subject.RectTransform.Size = subject.RectTransform.Size with { X = width / scale };
        subject.Transform.LocalScale = Vector3.One * scale;
    }

    // In a wide window, the subject is centred on one side of the card, and the texts on the other side.
    private void Space()
    {
        var layout = SceneObject.Get<RowLayout>()!;
        if (uprightPadding == default) uprightPadding = layout.Padding;
        var side = uprightPadding.X;
        var (first, last) = Translator.rightToLeft ? (side, Margin) : (Margin, side);
        layout.Padding = isWide ? uprightPadding with { X = first, Z = last } : uprightPadding;
        layout.Spacing = new(isWide ? Margin + side : 0, 0);
    }

    private void Fit()
    {
        var card = SceneObject.RectTransform;
        Transform.LocalScale = isWide ? Vector3.One * Math.Clamp(MaxHeight / card.Size.Y, 1, MaxCard) : Vector3.One * Math.Min(1, MaxUpright / card.Size.Y);
        if (Subject == null) return;
        if (sky == null) sky = CardSky.Add(SceneObject);
        var foot = Transform.ToLocal(Subject.Transform.ToWorld(new(0, Subject.RectTransform.Rect.Y, 0))).Y;
        if (isWide) sky.CoverSide(SubjectWidth + 2 * Margin, (foot - card.Rect.Y) / card.Size.Y);
        else sky.CoverTop(card.Rect.Top - foot);
    }
}
