/*
 * Reports each page or popup whose name no PrefabName in the table Pool has, leaving out Null and
 * Max.
 */
using Brinecast.Client;

namespace Brinecast.Content;

partial class TableCheck
{
    void Screens()
    {
        foreach (var view in Enum.GetNames<ePageUi>().Concat(Enum.GetNames<ePopupUi>()).Except([nameof(ePageUi.Null), nameof(ePageUi.Max)]))
            if (!t.Pool.Any(row => row.PrefabName == view)) Report(t.Pool, $"The screen {view} has no row. Add it to the PrefabName of the category Ui.");
    }
}
