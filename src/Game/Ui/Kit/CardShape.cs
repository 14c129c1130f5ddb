namespace Segno.Game;

/// <summary>Adapts a card to the shape of the window. In a wide window, the large image stands beside the texts.</summary>
public sealed class CardShape : Component
{
    // The size of the area for the large image in a wide window, in units. If details stand below this area, its height is `HeightAboveDetails`.
    private const float SubjectWidth = 760;
    private const float SubjectHeight = 640;
    private const float HeightAboveDetails = 440;
    private const float MaxGrowth = 1.6f;
    private const float Margin = 20;

    // In a wide window, a low card grows by up to this factor, but not beyond `MaxHeight` units.
    private const float MaxCard = 1.4f;
    private const float MaxHeight = 1540;

    // In an upright window, a card that is higher than this number of units shrinks to this height.
    private const float MaxUpright = 1770;

    private CardSky? sky;
    private SceneObject? side;
    private SceneObject? stage;
    private List<(SceneObject Part, SceneObject? Parent, int Turn)> moved = [];
    private Vector4 uprightPadding;
    private bool isWide;

    /// <summary>The area with the large image or model of the card; null if the card has none.</summary>
    [Authored] public SceneObject? Subject;

    /// <summary>The parts that stand below the large image in a wide window, from top to bottom.</summary>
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

    // The texts of the card can change at any time, so the card is adapted in each frame.
    protected override void LateUpdate() => Fit();

    private void MoveBeside(SceneObject subject)
    {
        if (side == null)
        {
            side = SceneObject.AddColumn(28).SceneObject;
            // The sky must stay behind the image.
            side.SiblingIndex = sky == null ? 0 : 1;
            stage = side.AddNode("Subject");
            stage.RectTransform.Size = new(SubjectWidth, Details.Count == 0 ? SubjectHeight : HeightAboveDetails);
        }

        // Store the positions of all parts before the first part moves, because this changes the positions of the others.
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

    // Sets the margins, so that the image and the texts are centred on their sides of a wide card.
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
