using System.Collections;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>What one tab shows.</summary>
public abstract class TabSheetView : View
{
    public virtual IEnumerator OnPrepareSheet() { yield break; }     // before the view with the tabs is shown
    public virtual void OnFinishSheet() { }                          // when that view has closed
    public virtual void OnActiveSheet() { }                          // each time this sheet has come into view
}
