/*
 * Loads a folder of table files twice, first with one file missing and then complete, and checks
 * that the failed load lets no row through, that a finished load is handed out again, and that
 * disposing of the world empties the row lists.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class TableDataTests : GameTest
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void The_tables_are_read_once_for_a_world_and_never_in_part()
    {
        foreach (var table in new TableSet().All) File.WriteAllText($"{_folder}/{table.Name}.txt", "header");
        File.WriteAllText($"{_folder}/Global.txt", "header\n14\t1000\t0");
        // Global.txt keeps a good row, so the count of 0 below proves that one missing file holds
        // back the whole set.
        File.Delete($"{_folder}/Fish.txt");

        var load = TableData.LoadAsync(_folder);
        Host.RunUntil(() => load.IsCompleted);
        Assert.IsType<FileNotFoundException>(load.Exception!.InnerException);
        Assert.Equal(0, TableData.Instance.GetGlobalCount());

        File.WriteAllText($"{_folder}/Fish.txt", "header");
        load = TableData.LoadAsync(_folder);
        Assert.Same(load, TableData.LoadAsync(_folder));
        Host.RunUntil(() => load.IsCompleted);
        Assert.True(load.IsCompletedSuccessfully);
        Assert.Same(load, TableData.LoadAsync());
        Assert.Same(TableData.Instance.GetGlobal(14), tb_Global.Objects.Single());

        World.Dispose();
        Assert.Empty(tb_Global.Objects);
    }

    public override void Dispose()
    {
        Directory.Delete(_folder, true);
        base.Dispose();
    }
}
