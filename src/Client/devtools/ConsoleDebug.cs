/*
 * Collects log messages while the view is enabled and lists them in a window. HandleLog runs on
 * the thread that logs and only fills a concurrent queue; OnUpdate moves the messages from there
 * to a plain list, which needs no lock that way. The window is refreshed only while it is open,
 * and Toggle catches up when it opens.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Shows what the game has logged, in a window that can be moved out of the way.</summary>
public sealed class ConsoleDebug : View
{
    public sealed record Entry(LogLevel Level, string Message);

    readonly Panel _window;
    readonly ScrollList _list;
    readonly Toggle _collapse;

    readonly ConcurrentQueue<Entry> _news = [];          // other threads log too, such as those that prepare sounds
    readonly List<Entry> _logs = [];

    protected override void OnEnable() => Log.Written += HandleLog;
    protected override void OnDisable() => Log.Written -= HandleLog;

    void HandleLog(LogLevel level, string text) => _news.Enqueue(new(level, text));

    protected override void OnUpdate()
    {
        if (_news.IsEmpty) return;
        while (_news.TryDequeue(out var entry)) _logs.Add(entry);
        if (_window.Active) Refresh();
    }

    /// <summary>
    /// Leaves out an entry whose text equals that of the one just before it, whatever their levels:
    /// A, A, B, A becomes A, B, A.
    /// </summary>
    public IReadOnlyList<Entry> Shown => _collapse.On ? [.. _logs.Where((entry, i) => i == 0 || entry.Message != _logs[i - 1].Message)] : [.. _logs];

    void Refresh()
    {
        _list.Update(Shown);
        _list.ScrollTo(_list.Items.Count - 1);
    }

    public void Toggle()
    {
        _window.Active = !_window.Active;
        if (_window.Active) Refresh();
    }

    void OnCollapse(bool isOn) => Refresh();

    void OnClear()
    {
        // Messages still in the queue aren't cleared and appear with the next update.
        _logs.Clear();
        Refresh();
    }

    public override void ShowSample()
    {
        (LogLevel, string)[] samples = [(LogLevel.Info, "The lighthouse whistles."), (LogLevel.Warning, "There is no view MoreSceneUI"),
            (LogLevel.Error, "A boot was landed twice:\n   at Brinecast.Client.Bucket.Add(Boot boot)\n   at Brinecast.Client.Rod.Lift()")];
        foreach (var (level, text) in samples) HandleLog(level, text);
        _window.Active = true;
    }
}

/// <summary>Moves the panel that it belongs to.</summary>
public sealed class DragBar : Panel
{
    public DragBar() => Solid = true;

    /// <summary>
    /// Needs a parent to move. Y changes its sign: a drag by (5, 3) adds (5, -3).
    /// </summary>
    protected override void OnDragged(Vector2 point, Vector2 by) => Parent!.At += new Vector2(by.X, -by.Y);
}

public sealed class ConsoleDebugLine : Cell<ConsoleDebug.Entry>
{
    const float Line = 25, Margin = 8;
    const int LettersALine = 62;

    readonly Label _message;

    /// <summary>
    /// Estimates the wrapped rows from the letters of each line: 130 letters take 1 + 2 = 3 rows,
    /// so the cell is 8 + 3 * 25 = 83 high. An empty line still takes one row.
    /// </summary>
    protected override float HeightOf(ConsoleDebug.Entry entry) =>
        Margin + Line * entry.Message.Split('\n').Sum(line => 1 + line.Length / LettersALine);

    protected override void Show(ConsoleDebug.Entry entry)
    {
        _message.Text = entry.Message;
        _message.Colour = entry.Level switch { LogLevel.Error => "rose", LogLevel.Warning => "gold", _ => "white" };
    }

    public override void ShowSample() => Shown = new(LogLevel.Warning, "There is no view MoreSceneUI");
}
