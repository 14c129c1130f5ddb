using Segno.Game;
namespace Segno.Tools;
internal static class SpringModel
{
    public static void Build(MenuModel model) => model.Add("Cube", "#8FE3C4", new(0, -0.3f, 0), new(5.2f, 0.6f, 5.2f));
}
