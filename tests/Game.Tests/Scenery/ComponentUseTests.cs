using System.Reflection;
using System.Text.RegularExpressions;
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests that each component is used in a level, on a screen or in a show. Exceptions are listed below with their reasons.</summary>
public partial class ComponentUseTests : GameTest
{
    private const BindingFlags Methods = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly EngineCode = typeof(Component).Assembly;

    private static readonly Dictionary<string, string> UnusedFolders = new()
    {
        ["DevTools"] = "They help whoever builds or tries out a level, and do nothing in a run.",
        ["Platform"] = "They wait for a phone, its shop or its services.",
    };

    private static readonly Dictionary<string, Type[]> Unused = new()
    {
        ["They only tell a builder or another component something."] =
        [
            typeof(BezierPathTransformer), typeof(CreateStartPointTrigger), typeof(EndlessObstacleContainer), typeof(FocusOnCharacter),
            typeof(JumpGap), typeof(LoadShaderVariantPerLevel), typeof(ShittyFix), typeof(WindyTree)
        ],
        ["They act while a level is built."] =
            [typeof(CustomPath), typeof(HintPathDrawer), typeof(ParentToEmpty), typeof(PathGenerator), typeof(PerspectiveSwitcher)],
        ["They change a whole level or run for good: no level has a line that flies, a flat picture, a rival, or turns that are only recorded."] =
            [typeof(AIController), typeof(AutoPlayControllerToggle), typeof(AutoplaysLoader), typeof(SetCameraProjection), typeof(TurnGravityOff)],
        ["They wait for something that no level or skin brings: an interface, gems, parts or an end of its own."] =
            [typeof(AlternativeHead), typeof(LevelExclusiveLineElement), typeof(LevelUI), typeof(SpecialGemsContainer)],
        ["They belong to a first run without the guide that there is now."] = [typeof(TutorialTarget), typeof(TutorialTrigger)],
        ["They need a partner, a store page or an account."] =
        [
            typeof(ADMBtn), typeof(GetIconPostion), typeof(GetPushTheAdvertisingPos), typeof(GetPushTheResultAdvertisingPos),
            typeof(InteractiveModel), typeof(LikeUsButton), typeof(MoreGameText), typeof(OpenLinkButton), typeof(RemoteSocialButton),
            typeof(ScheduledAdInfoPage), typeof(VideoButton)
        ],
        ["The screens have another layout, and do without them."] =
        [
            typeof(AchievementLevel), typeof(CubesPanel), typeof(DropWaterInfinityCubesBtn), typeof(EndingPanel),
            typeof(EndingPanelBannerButtonsController), typeof(EnergyEnterButton), typeof(GetCubesBtn), typeof(GetWatchVideoReward),
            typeof(HintGuidePanel), typeof(HintPathBuyPanel), typeof(LayoutUI), typeof(MissionSlotColorHelper),
            typeof(MoveToSelectLevel), typeof(NewFadedItem), typeof(NewLevelUnlockedBanner), typeof(RepeatBtnController), typeof(ShareButton),
            typeof(ShowSelectionLevelBtn), typeof(SpecialLevelCloseObj), typeof(WorldCupItem)
        ],
        ["They help screens that are arranged by hand; ours are written in code."] =
        [
            typeof(ButtonsController), typeof(CameraGui3D), typeof(CameraTypeController), typeof(FitToScreen), typeof(GameStateCameraController),
            typeof(GameStateChanger), typeof(GameStateImage), typeof(InputBlockerScript), typeof(PopupCanvasController), typeof(RuntimeHelpers),
            typeof(ScreenCapture)
        ],
        ["They keep a screen clear of a phone's notch."] = [typeof(SafeAreaCameraHelper), typeof(SafeAreaCanvas), typeof(SafeAreaStretch)],
    };

    [Fact]
    public void EachIsUsedOrExcused()
    {
        var names = InLevels().Concat(Built()).Concat(SegnoGame.Assemblies.SelectMany(MadeIn)).ToHashSet();
        Type[] types = 
        [
            .. SegnoGame.Assemblies.Prepend(EngineCode).SelectMany(static program => program.GetTypes())
                .Where(static type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract),
        ];
        var used = Array.FindAll(types, type => names.Contains(NameOf(type)));
        var unused = types.Where(type => !Array.Exists(used, type.IsAssignableFrom) && !UnusedFolders.Keys.Any(folder => IsIn(folder, type)))
            .Select(NameOf).ToHashSet();
        var excused = Unused.Values.SelectMany(static types => types).Select(NameOf).ToHashSet();
        Assert.True(unused.IsSubsetOf(excused),
            $"Nobody sees {string.Join(", ", unused.Except(excused).Order())}: show them in SceneryShow, CourseShow or BricksShow.");
        Assert.True(excused.IsSubsetOf(unused), $"In use, and no exceptions any more: {string.Join(", ", excused.Except(unused).Order())}.");
    }

    // Returns the type's name as level files contain it.
    private static string NameOf(Type type) => type.FullName![(type.Assembly == EngineCode ? "Segno.Engine." : "Segno.Game.").Length..];

    private static bool IsIn(string folder, Type type) =>
        Directory.EnumerateFiles(ProjectFolder.Path("src", "Game", folder), type.Name + ".cs", SearchOption.AllDirectories).Any();

    private static IEnumerable<string> InLevels() => Directory.GetFiles(Path.Combine(ContentFolder, "levels"), "*.json", SearchOption.AllDirectories)
        .SelectMany(static file => ComponentType().Matches(File.ReadAllText(file)).Select(static match => match.Groups[1].Value));

    // Returns the components in the main scene and in all templates, such as panels, skins and shows.
    private static IEnumerable<string> Built() => SegnoGame.Assemblies.Append(EngineCode).Append(typeof(SceneryShow).Assembly)
        .SelectMany(static program => program.GetTypes()).SelectMany(static type => type.GetMethods(Methods))
        .Where(static method => method.IsDefined(typeof(TemplateAttribute)))
        .Select(static method => (SceneObject)method.Invoke(null, null)!).Append(MainScene.Build())
        .SelectMany(static scene => scene.FindAll<Component>(includeInactive: true))
        .Select(static part => part.GetType()).Where(static type => type.Assembly != typeof(SceneryShow).Assembly).Select(NameOf);

    // Returns the component types that a program creates: the type arguments of its generic calls, except calls that only search for components.
    private static IEnumerable<string> MadeIn(Assembly program)
    {
        const int firstCall = 0x2B000001;
        for (var call = firstCall; ; call++)
        {
            MethodBase? method = null;
            try
            {
                method = program.ManifestModule.ResolveMethod(call);
            }
            catch (ArgumentOutOfRangeException)
            {
                yield break;
            }
            catch (Exception e) when (e is ArgumentException or BadImageFormatException)
            {
                // The type argument is a type parameter of the calling method, so it cannot be resolved.
            }

            if (method is null || method.Name.StartsWith("Get", StringComparison.Ordinal) || method.Name.StartsWith("Find", StringComparison.Ordinal)) continue;
            foreach (var type in method.GetGenericArguments())
                if (type.IsSubclassOf(typeof(Component)) && type.FullName is not null) yield return NameOf(type);
        }
    }

    [GeneratedRegex("\"type\": \"([\\w.]+)\"")]
    private static partial Regex ComponentType();
}
