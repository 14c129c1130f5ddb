namespace Segno.Game;

// The layout of a step: a stretch of a road that runs from one side to the other, a reward on its upper end, and the texts beside the reward.
public sealed partial class TaskItem
{
    /// <summary>The height in units that the rewards of a step take in a window of their own.</summary>
    internal const float Height = 300;

    /// <summary>The height of a step in the list, in units.</summary>
    internal const float StepHeight = 176;

    /// <summary>The free height above the last step, for its reward.</summary>
    internal const float RoomAbove = StepHeight;

    private const float Width = 1000;
    private const float ModelSize = 118;
    private const float ButtonWidth = 208;

    // The length of a road unit in interface units. The next four sizes are in road units.
    private const float Unit = 58;
    private const float RoadHeight = 0.3f;
    private const float RoadWidth = 1;
    private const float LineWidth = 0.42f;
    private static readonly float Length = StepHeight / Unit / Diorama.Step.Y;

    // The distance of the corners of the road from the middle, in units of the interface.
    private static readonly float Aside = Length * Diorama.Step.X * Unit / 2;

    // The distance in units between the texts and the corner of the road.
    private const float TextPlace = 160;

    // Subtracted from the depth of each step, so that the tenth step is at the depth of the interface.
    private const float Farthest = 10 * StepHeight * Diorama.DepthOfHeight;

    private SceneObject road = null!;
    private CanvasGroup group = null!;
    private SceneObject? line;
    private SceneObject? platform;
    private SceneObject? scenery;
    private SceneObject okImage = null!;
    private SceneObject points = null!;
    private Text scoreText = null!;
    private Image star = null!;
    private (SceneObject Icon, Text Label)[] itemObj = [];
    private Button GetButton = null!;
    private SceneObject boxObj = null!;
    private Text boxScoreText = null!;
    private float reached;

    // Whether the player still collects points for an earlier step. Null until the points are known.
    private bool? isAhead;

    // The smallest horizontal distance in units from the start of the road to the marker, which would otherwise cover the previous reward.
    private float MarkerRoom => scoreData.id == 1 ? 0 : 84;

    private float Depth => scoreData.id * StepHeight * Diorama.DepthOfHeight - Farthest;

    // The side of the reward: 1 is right. The road changes sides with each step.
    private int Side => scoreData.id % 2 == 0 ? 1 : -1;

    internal static TaskItem Make(SceneObject parent)
    {
        var root = parent.AddNode("Step");
        root.RectTransform.Size = new(Width, StepHeight);
        return root.Add<TaskItem>(static item => item.AddParts());
    }

    /// <summary>Shows the rewards large and centred, and hides the button, the points and the check mark.</summary>
    public void changeUIReward()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[GetButton.SceneObject, okImage, points, boxObj]) part.IsActive = false;
        var shown = scoreData.one.Count;
        var distance = Math.Min(Card.Inner / shown, 360);
        for (var i = 0; i < shown; i++)
        {
            var (icon, label) = itemObj[i];
            var aside = (i - (shown - 1) / 2f) * distance;
            icon.RectTransform.Place(UiKit.Middle, new(aside, 50), default);
            icon.Transform.LocalScale *= 1.7f;
            (label.FontSize, label.IsBold, label.Color) = (Style.Heading, true, Style.Text);
            label.Sized(Card.Inner / shown, 110).At(UiKit.Middle, aside, -95).Anchor = TextAnchor.MiddleCenter;
        }
    }

    /// <summary>
    /// Moves the marker of the player's points to `front`, because the step below would cover half of the marker. `y` is the middle of this step, measured
    /// from the upper edge of the last step.
    /// </summary>
    internal void RaiseMarker(SceneObject front, float y)
    {
        var place = front.AddNode("Marker");
        place.RectTransform.Place(UiKit.Top, new(0, y - RoomAbove), default);
        boxObj.SetParent(place, keepWorldPose: false);
    }

    /// <summary>Shows the step with the given opacity. Its road is built when the step first becomes visible.</summary>
    internal void Show(float alpha)
    {
        (group.Alpha, group.BlocksTouches) = (alpha, alpha > 0);
        boxObj.Get<CanvasGroup>()!.Alpha = alpha;
        if (alpha > 0 && line == null) BuildRoad();
        road.IsActive = alpha > 0;
    }

    // Shows the land and the rewards in grey as long as the player collects points for an earlier step.
    private void ShowColours(bool ahead)
    {
        if (isAhead == ahead) return;
        isAhead = ahead;
        star.Color = ahead ? Style.QuietText : Style.Accent;
        for (var i = 0; i < scoreData.one.Count; i++) ShowReward(itemObj[i].Icon, scoreData.one[i].Due);
        if (scenery != null) AddScenery();
    }

    private void ShowReward(SceneObject place, (TaskReward Type, int Amount) reward)
    {
        foreach (var old in place.Children.ToArray()) old.Destroy();
        if (ModelOf(reward.Type) is { } item)
        {
            AddModel(place, item, isEndless: reward.Type is TaskReward.InfiniteHeart or TaskReward.InfiniteCube);
            ShowGrey();
        }
        else
        {
            var (path, label) = ("", "");
            GetIconPath((int)reward.Type, reward.Amount, ref path, ref label);
            RewardSlot.Load(place, path, ShowGrey);
        }

        void ShowGrey()
        {
            if (isAhead == true) place.Drain();
        }
    }

    private void AddScenery()
    {
        scenery.OrNull()?.Destroy();
        scenery = platform!.Parent!.Part("Scenery", default);
        var outwards = Side > 0 ? new Vector3(1, 0, 1) : new Vector3(-1, 0, -1);
        RoadScenery.Add(scenery, scoreData.id, outwards * 1.75f + new Vector3(0, -0.1f, 0));
        // Every third reward stands on a golden rim.
        if (scoreData.id % 3 == 0) scenery.AddBrick("#F7B23F", default, new(2.3f, RoadHeight + 0.05f, 2.3f));
        if (isAhead == true) scenery.Drain();
    }

    private static Icon? ModelOf(TaskReward type) => type switch
    {
        TaskReward.Coin => Icon.Coin,
        TaskReward.Heart or TaskReward.InfiniteHeart => Icon.Heart,
        TaskReward.Cube or TaskReward.InfiniteCube => Icon.Cube,
        _ => null,
    };

    // Returns the scale of a reward's model. Skins and levels are scaled down, because their large models would cover the texts of the next step.
    private static float SizeOf(TaskReward type) => type switch
    {
        TaskReward.Line => 0.64f,
        TaskReward.LevelCoin or TaskReward.LevelInApp => 0.16f,
        _ => 1,
    };

    // Adds the model of a reward. An endless reward also has an infinity sign in front of its lower right corner.
    private static void AddModel(SceneObject place, Icon item, bool isEndless)
    {
        ItemModel.Add(place, item, ModelSize);
        if (!isEndless) return;
        ItemModel.Add(place, Icon.Infinity, ModelSize / 2).Transform.LocalPosition = new Vector3(0.4f, -0.3f, -1) * ModelSize;
    }

    private void AddParts()
    {
        road = SceneObject.AddNode("Road");
        road.Add<ModelView>(static view => view.TakesTouches = false);
        group = SceneObject.Add<CanvasGroup>();
        var slots = TaskController.Instance.GetScoreDataList().Select(static step => step.one.Count).DefaultIfEmpty().Max();
        itemObj = [.. Enumerable.Range(0, slots).Select(_ => AddSlot())];
        points = SceneObject.AddRow(10).SceneObject;
        star = points.AddIcon(Icon.Star, 40);
        scoreText = points.AddLabel("", bold: true);
        GetButton = SceneObject.AddButton("Collect", OnButtonGetReward, main: true, width: ButtonWidth).Sized(ButtonWidth, 108);
        GetButton.SceneObject.AddRedDot(8).IsActive = true;
        okImage = SceneObject.AddPill("Taken", 76, 76, Style.Accent).SceneObject;
        okImage.AddIcon(Icon.Check, 44, Style.Ink);
        boxObj = SceneObject.AddPill("Points", 112, 60, Style.Accent).SceneObject;
        boxObj.Add<CanvasGroup>();
        boxScoreText = boxObj.AddLabel("", Style.Small, bold: true, Style.Ink).Within(92);
    }

    private (SceneObject, Text) AddSlot() => (RewardSlot.Add(SceneObject), SceneObject.AddLabel("", 36, color: Color.White.WithAlpha(0.9f)));

    // Places the rewards above the upper end of this step's road, and the texts and the button beside it.
    private void Arrange()
    {
        var (x, y) = (Side * Aside, StepHeight / 2);
        var text = x - Side * TextPlace;
        var end = -Side * (Width / 2 - 16);
        var isDue = GetButton.SceneObject.IsActive;
        var room = Math.Abs(end - text) - (isDue ? ButtonWidth + 16 : 0);
        var shown = scoreData.one.Count;
        for (var i = 0; i < shown; i++)
        {
            var (icon, label) = itemObj[i];
            icon.RectTransform.AnchoredPosition = new(x + (i - (shown - 1) / 2f) * 100, y + 74);
            icon.Transform.LocalPosition = icon.Transform.LocalPosition with { Z = Depth - 2 * ModelSize };
            Align(label.Sized(room / shown, 56), text - Side * i * room / shown, y - 22);
        }

        // Both lines of text start or end at the same distance from the road.
        points.RectTransform.Pivot = new(Side > 0 ? 1 : 0, 0.5f);
        points.RectTransform.AnchoredPosition = new(text, y + 32);
        GetButton.SceneObject.RectTransform.AnchoredPosition = new(end + Side * ButtonWidth / 2, y);
        okImage.RectTransform.AnchoredPosition = new(x, y + 60);

        void Align(Text label, float start, float height)
        {
            label.Anchor = Side > 0 ? TextAnchor.MiddleRight : TextAnchor.MiddleLeft;
            label.SceneObject.RectTransform.AnchoredPosition = new(start - Side * label.SceneObject.RectTransform.Size.X / 2, height);
        }
    }

    private void BuildRoad()
    {
        var model = road.AddDiorama(Unit, Depth);
        model.Parent!.Transform.LocalPosition += new Vector3(Side * Aside, StepHeight / 2, 0);
        // To a reward on the right, the road comes from the lower left; to a reward on the left, from the lower right.
        var isRight = Side > 0;
        var back = isRight ? new Vector3(0, 0, -Length) : new Vector3(Length, 0, 0);
        var size = isRight ? new Vector3(RoadWidth, RoadHeight, Length - RoadWidth) : new Vector3(Length - RoadWidth, RoadHeight, RoadWidth);
        model.AddBrick("#FFFFFF", back / 2, size);
        platform = model.AddBrick("#FFFFFF", default, new(1.9f, RoadHeight + 0.12f, 1.9f));
        AddScenery();
        line = model.Part("Line", back + new Vector3(0, RoadHeight, 0), new(0, isRight ? 0 : -90, 0));
        line.Solid("Cube", new(0, LineWidth / 2, 0.5f), new(LineWidth, LineWidth, 1), new(Shaders.Diffuse) { Color = Diorama.Lit(Style.Accent) });
        ShowLine();
    }

    private void ShowLine()
    {
        if (line == null) return;
        // The platform of a reward stays grey until the player has enough points.
        platform!.Get<MeshRenderer>()!.SharedMaterial = Diorama.Paint(reached < 1 ? "#AAACB2" : "#FFFFFF");
        // Before the first point, the head of the line waits at the start.
        line.IsActive = reached > 0 || scoreData.id == 1;
        line.Transform.LocalScale = new(1, 1, Math.Max(reached * Length, LineWidth));
    }
}
