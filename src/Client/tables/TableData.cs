using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

// The client's tables. They are read once in the life of a world; before that they are empty.
public static class TableData
{
    public static TableSet Instance => TableSet.Published;

    // The title waits for it. It fails when a table is missing, since the game does not start on empty tables; the next call then tries again.
    public static Task LoadAsync(string? folder = null) => World.Current.Get<Loading>().Start(folder ?? ContentFolder.Tables);

    sealed class Loading : IDisposable
    {
        Task? _task;

        public Loading()
        {
            TableSet.Published = new();
            TableSet.Warned += Log.Warning;
        }

        public Task Start(string folder) => _task is null or { IsFaulted: true } ? _task = Read(folder) : _task;

        static async Task Read(string folder)
        {
            using var _ = World.Current.HoldTime();
            var tables = await Task.Run(() => TableReader.ReadFolder(folder));
            foreach (var problem in tables.Problems) Log.Warning(problem.ToString());
            if (tables.Problems.FirstOrDefault(problem => problem.IsMissingTable) is { } missing) throw new FileNotFoundException(missing.ToString(), missing.Path);
            TableSet.Published = tables;
        }

        public void Dispose()
        {
            TableSet.Warned -= Log.Warning;
            TableSet.Published = new();
        }
    }
}
