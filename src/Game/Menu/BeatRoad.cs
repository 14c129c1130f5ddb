namespace Segno.Game;

/// <summary>A small road in the menu with a white line that turns in time with the song. It shows players whether image and sound match.</summary>
internal sealed class BeatRoad : Component
{
    // Lengths are in units of the model, times in seconds.
    private const float Speed = 3.4f;
    private const float RoadWidth = 1.1f;
    private const float RoadHeight = 0.5f;
    private const float LineWidth = 0.5f;
    private const float LineHeight = 0.24f;
    private const float PostPlace = 1.3f;
    private const float RingTime = 0.6f;
    private const float Follow = 5;

    // The seconds between the turns if the song has too few taps.
    private const float Beat = 0.5f;

    // The rotation of the model in degrees when the road leads upwards.
    private const float Upwards = -45;

    // The maximum number of straight parts of the road that are visible at the same time.
    private const int MaxStretches = 20;

    // The distance from the middle of the model, along each horizontal axis, at which the road is cut off.
    private const float Reach = 3.4f;

    private readonly Stretch?[] stretches = new Stretch?[MaxStretches];
    private Transform world = null!;
    private Transform ring = null!;
    private Material light = null!;
    private LevelBase? level;
    private float[] taps = [];
    private Vector3[] corners = [];
    private Vector3 eye;
    private float silence;
    private float lastTime;

    /// <summary>Seconds by which the line runs ahead of the music.</summary>
    private static float Lead => AudioCalibration.Instance is { AutoAdjustment: false } calibration ? calibration.CustomOffset : 0;

    /// <param name="parent">The head of the line stays near the middle of this object.</param>
    /// <param name="unit">The length of a unit of the model, in units of the interface.</param>
    public static BeatRoad Add(SceneObject parent, float unit)
    {
        var model = parent.AddDiorama(unit);
        return model.Add<BeatRoad>(road =>
        {
            road.world = model.Part("World", default).Transform;
            road.light = new(Shaders.Diffuse) { Color = Diorama.Lit(Style.Accent) };
            road.ring = road.world.SceneObject.Solid("Ripple 32", default, Vector3.One, road.light).Transform;
            road.ReadSong();
        });
    }

    /// <summary>Whether the road leads up on the screen instead of to the right.</summary>
    public bool RunsUp
    {
        set => Transform.LocalEulerAngles = new(0, value ? Upwards : -Upwards, 0);
    }

    protected override void Update()
    {
        var music = level.OrNull()?.LevelSoundtrackObject.OrNull()?.MenuMusicTime ?? 0;
        silence += Clock.RealFrameTime;
        var time = (music > 0 ? music : silence % (taps[^1] - taps[0]) + taps[0]) + Lead;
        var next = 1;
        while (next < taps.Length - 1 && taps[next] <= time) next++;
        var head = PlaceAt(time, next);
        // If the position in the song has jumped, the view jumps with the line.
        var isJump = Math.Abs(time - lastTime) > 1;
        lastTime = time;
        eye = isJump ? head : Vector3.Lerp(eye, head, Math.Min(Follow * Clock.RealFrameTime, 1));
        world.LocalPosition = -eye;
        ShowRing(time, next);

        for (var i = next - MaxStretches / 2; i < next + MaxStretches / 2; i++)
        {
            ref var stretch = ref stretches[(i + MaxStretches) % MaxStretches];
            if (i < 1 || i >= taps.Length)
            {
                stretch?.Hide();
                continue;
            }

            Vector3? end = i == next ? head : i < next ? corners[i] : null;
            var beat = i < next ? MathF.Exp(-4 * (time - taps[i])) : 0;
            stretch ??= new(world.SceneObject, light);
            stretch.Show(corners[i - 1], corners[i], end, beat, eye);
        }
    }

    private void ReadSong()
    {
        level = LevelsButtonsController.FocusedLevel;
        taps = level.OrNull() is { } song && LineCustomizationController.LevelClickTimes(song.LevelInAppName, false) is { Length: > 8 } times
            ? times
            : [.. Enumerable.Range(0, 64).Select(static beat => beat * Beat)];
        corners = new Vector3[taps.Length];
        for (var i = 1; i < taps.Length; i++)
            corners[i] = corners[i - 1] + (taps[i] - taps[i - 1]) * Speed * (i % 2 == 0 ? Vector3.UnitZ : Vector3.UnitX);
    }

    private Vector3 PlaceAt(float time, int next) =>
        Vector3.Lerp(corners[next - 1], corners[next], Math.Clamp((time - taps[next - 1]) / (taps[next] - taps[next - 1]), 0, 1));

    // A ring spreads from the corner at which the line has just turned.
    private void ShowRing(float time, int next)
    {
        var share = (time - taps[next - 1]) / RingTime;
        ring.SceneObject.IsActive = share is >= 0 and < 1;
        ring.LocalPosition = corners[next - 1] + new Vector3(0, RoadHeight + 0.05f, 0);
        ring.LocalScale = new(1 + 2.6f * share);
    }

    /// <summary>A straight part of the road, with the line on it.</summary>
    private sealed class Stretch
    {
        private readonly Transform way;
        private readonly Transform line;
        private readonly Transform corner;
        private readonly Transform post;

        public Stretch(SceneObject world, Material light)
        {
            way = world.Add("Cube", "#6074A6", default, Vector3.One).Transform;
            corner = world.Solid("Cube", default, Vector3.One, light).Transform;
            post = world.Solid("Cube", default, Vector3.One, light).Transform;
            line = world.Add("Cube", "#FFFFFF", default, Vector3.One).Transform;
        }

        /// <param name="from">The corner where the stretch begins.</param>
        /// <param name="to">The corner where the stretch ends.</param>
        /// <param name="head">The point up to which the line covers the stretch; null if the line has not reached the stretch.</param>
        /// <param name="beat">How far the post beside the corner extends, 0 to 1. The value is 1 at the moment of the tap.</param>
        /// <param name="eye">The middle of the visible part of the road.</param>
        public void Show(Vector3 from, Vector3 to, Vector3? head, float beat, Vector3 eye)
        {
            Lay(way, from, to, new(RoadWidth, RoadHeight, RoadWidth), 0, eye);
            Lay(corner, to, to, new(0.8f, 0.06f, 0.8f), RoadHeight, eye);
            // The post stands where the line would run on if it did not turn.
            var place = to + PostPlace * Vector3.Normalize(to - from);
            Lay(post, place, place, new(0.7f, 0.5f + 1.8f * beat, 0.7f), 0, eye);
            if (head is { } end) Lay(line, from, end, new(LineWidth, LineHeight, LineWidth), RoadHeight, eye);
            else line.SceneObject.IsActive = false;
        }

        public void Hide() => way.SceneObject.IsActive = line.SceneObject.IsActive = corner.SceneObject.IsActive = post.SceneObject.IsActive = false;

        // Places a box that extends from one point to another, and cuts off what lies outside the visible part of the road.
        private static void Lay(Transform part, Vector3 from, Vector3 to, Vector3 size, float above, Vector3 eye)
        {
            var edge = new Vector3(Reach, 0, Reach);
            var low = Vector3.Max(Vector3.Min(from, to) - size / 2, eye - edge);
            var high = Vector3.Min(Vector3.Max(from, to) + size / 2, eye + edge);
            part.SceneObject.IsActive = high.X > low.X && high.Z > low.Z;
            part.LocalPosition = ((low + high) / 2) with { Y = above + size.Y / 2 };
            part.LocalScale = (high - low) with { Y = size.Y };
        }
    }
}
