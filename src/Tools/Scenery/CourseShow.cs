using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A course that plays itself, for components that need a run to be seen, such as triggers on the path, views, light and fog. A caption names the
/// components of each leg. Open the course with <c>drive --scene Course</c>.
/// </summary>
public sealed partial class CourseShow
{
    private const LevelInAppName Level = LevelInAppName.Piano;
    private const string Content = "Course/Show";
    private const double LegTime = 3;
    private const float PathWidth = 2.6f;
    private const float WideFloor = 9;

    private static readonly Color Usual = new(0.55f, 0.58f, 0.67f);

    private readonly CourseBuilder course;
    private readonly Material ground = CourseBuilder.Material("Ground");
    private readonly Material dark = new(Shaders.Diffuse, "Dark") { Color = new(0.24f, 0.27f, 0.36f) };
    private readonly Material pale = new(Shaders.Diffuse, "Pale") { Color = new(0.86f, 0.88f, 0.93f) };
    private readonly Material rose = new(Shaders.Diffuse, "Rose") { Color = new(1, 0.5f, 0.56f) };
    private readonly Material gold = new(Shaders.Diffuse, "Gold") { Color = new(1, 0.78f, 0.36f) };

    // Names the components that the current leg shows.
    private readonly Text caption;

    // Times of the corners at which a component turns the line.
    private readonly List<double> taken = [];
    private double next;

    private CourseShow()
    {
        var song = SongMarks.Read($"{Level}");
        double[] taps = [.. Enumerable.Range(1, (int)((song.End - 1) / LegTime)).Select(static leg => leg * LegTime)];
        course = new($"{Level}", song with { Taps = taps, Gems = [], PathGems = [], Crowns = [] }) { Zoom = 1.2f };
        var page = SceneObject.Rect("Caption", course.Root);
        page.Add<Canvas>();
        caption = page.AddLabel("").Sized(1000, 300).At(UiKit.Top, 0, -180);
    }

    [Template("Course")]
    private static SceneObject Build()
    {
        var world = MainScene.BuildWorld();
        var level = world.FindAll<LevelBase>(includeInactive: true).Find(static level => level.UnlockINAPPName == Level)!;
        var loader = level.ContentContainer!.Get<PrefabLoader>()!;
        (loader.type, loader.OriginPrefabPath) = (PrefabLoader.LoaderType.Prefab, Content);
        level.LevelSettingsObject = level.SceneObject.Add<LevelSettings>(static look => (look.FogMinDistOnStart, look.FogMaxDistOnStart) = (50, 130));
        World.Build("Panel/GamePlayFadeAnimation")!.SetParent(world.Find<Canvas>(includeInactive: true)!.SceneObject, keepWorldPose: false);
        world.Add<CourseShowRun>(run => run.Level = level);
        return world;
    }

    [Template(Content)]
    private static SceneObject BuildCourse() => new CourseShow().Fill();

    private SceneObject Fill()
    {
        Moods.Colors(0, Look(Usual)).SetParent(course.Root);
        ShowStart();
        ShowWay();
        ShowLine();
        ShowFigures();
        ShowCreature();
        ShowSwitches();
        ShowMark();
        ShowViews();
        ShowAir();
        ShowLight();
        ShowSkies();
        ShowSounds();
        ShowEnd();
        course.Finish();
        foreach (var turns in course.Root.FindAll<AutoPlayController>())
        {
            var moments = turns.TriggerMoments.Where(moment => !taken.Exists(time => Math.Abs(time - moment.time) < 0.1)).ToArray();
            turns.ClearTriggerData();
            foreach (var moment in moments) turns.RegisterTriggerTime(moment.time, moment.position);
            turns.EditorForceAutoPlay = true;
        }

        return course.Root;
    }

    private ColorSet Look(Color floor)
    {
        var air = Moods.Air(new(0.42f, 0.55f, 0.66f), new(0.62f, 0.7f, 1));
        // This level was not chosen in the menu, so the game uses its menu colours even during a run. Therefore both sets are the same.
        return new() { gameCameraColors = air, menuCameraColors = air, matColors = [Moods.Paint(ground, floor)] };
    }

    /// <summary>Begins the next leg of the course, with a caption that names these components. Returns the start time of the leg in seconds.</summary>
    private double Leg(params ReadOnlySpan<string> components)
    {
        var (time, names) = (next, string.Join("\n", components));
        next += LegTime;
        Cue(time + 0.05, () => caption.Content = names);
        return time;
    }

    /// <summary>Adds a trigger volume across the path with a component of the type `T`.</summary>
    private SceneObject Gate<T>(double time, Action<T>? fill = null) where T : Component, new()
    {
        var gate = new SceneObject(typeof(T).Name);
        gate.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1.5f, 0), size: new(12, 3, 0.5f)));
        gate.Add<T>(part => fill?.Invoke(part));
        return course.Put(gate, course.On(time));
    }

    private void Cue(double time, Action act) => course.Put(new SceneObject("Cue"), course.On(time))
        .Add<ShowCue>(cue => (cue.TriggerTime, cue.Act) = ((float)time, act));

    private GameCharacter.DIRECTION WayAt(double time) => course.On(time).Yaw > 0 ? GameCharacter.DIRECTION.RIGHT : GameCharacter.DIRECTION.LEFT;
}
