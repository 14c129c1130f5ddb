/*
 * Loads the tables that ship with the game and checks that they agree with the configured levels.
 * Any complaint in the log while a table loads fails the test. Afterwards each level is looked up
 * in five tables, four times by its name and once by its number.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the tables that ship with the game.</summary>
public class TablesTests : GameTest
{
    [Fact]
    public void AllLoadAndEveryLevelHasItsRows()
    {
        var tables = LocalModelManager.Instance;
        // Reading a property by reflection runs its getter, so a newly added table is covered
        // without a change here.
        foreach (var table in typeof(LocalModelManager).GetProperties()) table.GetValue(tables);
        Assert.Empty(Host.LogLines);

        LevelConfigController.Instance.Initialize();
        // Assert.All passes on an empty collection, so this line keeps the check below from
        // succeeding without a level.
        Assert.NotEmpty(LevelConfigController.Instance.configs);
        Assert.All(LevelConfigController.Instance.configs.Keys, level =>
        {
            var name = level.ToString();
            Assert.Contains(tables.LevelConfig_level_color.GetAllBeans(), row => row.Name == name);
            Assert.Contains(tables.LevelConfig_level_setting.GetAllBeans(), row => row.Name == name);
            Assert.Contains(tables.LevelConfig_level_sound.GetAllBeans(), row => row.Name == name && row.MenuStartTime < row.MenuEndTime);
            Assert.Contains(tables.LevelConfig_menu_color.GetAllBeans(), row => row.Name == name);
            Assert.Contains(tables.LevelData_PassReward.GetAllBeans(), row => row.Level == (int)level);
        });
    }
}
