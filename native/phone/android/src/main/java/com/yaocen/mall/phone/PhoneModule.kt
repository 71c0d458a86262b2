package com.yaocen.mall.phone

import android.content.Context
import android.database.sqlite.SQLiteDatabase
import android.database.sqlite.SQLiteOpenHelper
import android.location.Geocoder
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext
import java.util.Locale
import kotlin.concurrent.thread

/** What the phone takes long for leaves the thread that Expo's modules share: all requests go by it. */
class PhoneModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("Phone")

    /** From the province down, and in Chinese, whatever the phone speaks. */
    AsyncFunction("getPlaceNames") Coroutine { latitude: Double, longitude: Double ->
      withContext(Dispatchers.IO) {
        val place = Geocoder(context, Locale.CHINA).getFromLocation(latitude, longitude, 1)?.firstOrNull()
        listOfNotNull(place?.adminArea, place?.locality, place?.subAdminArea, place?.subLocality)
      }
    }

    Function("canOpenStorage") {
      val storage = SimpleStorage(context)
      runCatching { storage.writableDatabase }.also { storage.close() }.isSuccess
    }

    // What an earlier run has left is seen by nobody any more.
    OnCreate { forgetPictures() }
    Function("forgetPictures") { forgetPictures() }
  }

  /**
   * Deletes the copies of all photos that the user has chosen, in the background. Expo's picker and manipulator keep
   * them in the cache, web views in the external folder, where other packages may have files of their own.
   */
  private fun forgetPictures() {
    val phone = context
    thread {
      phone.cacheDir.resolve("ImagePicker").deleteRecursively()
      phone.cacheDir.resolve("ImageManipulator").deleteRecursively()
      phone.getExternalFilesDir(null)?.listFiles { file -> FROM_WEB_VIEW.matches(file.name) }?.forEach { it.delete() }
    }
  }
}

private val FROM_WEB_VIEW = Regex("image-.*\\.jpg|video-.*\\.mp4")

/** AsyncStorage's own, made as it would make it: where that fails, as on a full phone, AsyncStorage ends the app. */
private class SimpleStorage(context: Context) : SQLiteOpenHelper(context, "RKStorage", null, 1) {
  override fun onCreate(database: SQLiteDatabase) =
    database.execSQL("CREATE TABLE catalystLocalStorage (key TEXT PRIMARY KEY, value TEXT NOT NULL)")

  override fun onUpgrade(database: SQLiteDatabase, from: Int, to: Int) = Unit
}
