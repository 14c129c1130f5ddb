namespace Segno.Game;

// Sends the player's data to the account, one copy at a time. Changes during an upload are sent together afterwards.
public sealed partial class QVXSave
{
    private bool isCloudSaveWorking;
    private bool isNextSyncInQueue;

    private void SendOrQueue()
    {
        // Send nothing until it is decided which copy is valid.
        if (isLoadingFromCloud) return;
        if (isCloudSaveWorking) isNextSyncInQueue = true;
        else UploadRecord();
    }

    private void UploadRecord()
    {
        if (!QVXSDKBindings.QVXSMSIsLogin()) return;
        isCloudSaveWorking = true;
        if (!QVXSDKBindings.QVXSMSSaveUserData(SaveRecord.Format(record))) HandleSaveCloudSaveFail();
    }

    private void HandleSaveCloudSaveSuccess()
    {
        isCloudSaveWorking = false;
        if (!isNextSyncInQueue) return;
        isNextSyncInQueue = false;
        UploadRecord();
    }

    // Handles a failed upload. The next upload sends all data again.
    private void HandleSaveCloudSaveFail()
    {
        if (isCloudSaveWorking) Log.Error("##CLOUD Nie zapisało danych!");
        HandleSaveCloudSaveSuccess();
    }
}
