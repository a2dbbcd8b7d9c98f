using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The client's tables. They are empty until they are loaded, and are read again only when the content has changed.</summary>
public static class TableData
{
    public static TableSet Instance => TableSet.Published;

    /// <summary>
    /// Reads the tables; the title waits for it. It fails when a table is missing, or when the game needs a table of which no row can be read. The
    /// next call then tries again.
    /// </summary>
    public static Task LoadAsync(string? folder = null) => World.Current.Get<Loading>().Start(folder);

    sealed class Loading : IDisposable
    {
        Task? _task;
        GameContent? _content;

        public Loading()
        {
            TableSet.Published = new();
            TableSet.Warned += GameLog.Warning;
        }

        public Task Start(string? folder)
        {
            var content = GameContent.Current;
            if (_task is not (null or { IsFaulted: true }) && _content == content) return _task;
            _content = content;
            return _task = Read(folder == null ? content.ReadTables : () => TableReader.ReadFolder(folder));
        }

        static async Task Read(Func<TableSet> read)
        {
            using var _ = World.Current.HoldTime();

            // With ForceYielding it always goes on in a later step, even if the tables are read at once. So the game takes the same steps on any
            // computer.
            var tables = await Task.Run(read).ConfigureAwait(ConfigureAwaitOptions.ForceYielding | ConfigureAwaitOptions.ContinueOnCapturedContext);
            foreach (var problem in tables.Problems) GameLog.Warning(GameLog.Category.Title, problem.ToString());
            if (tables.Problems.FirstOrDefault(problem => problem.IsWholeTable) is { } missing)
                throw new FileNotFoundException(missing.ToString(), missing.Path);
            TableSet.Published = tables;
        }

        public void Dispose()
        {
            TableSet.Warned -= GameLog.Warning;
            TableSet.Published = new();
        }
    }
}
